/*
 * Turns users given as JSON text into the game's users, logins, scores and data, and checks which
 * value wins where fields compete, are malformed or are missing. The tests call the Create methods
 * directly and send nothing to a server. xUnit makes a new instance of the class for each test, so
 * each has a Game of its own, which Dispose ends.
 */
namespace Kestrova.Tests;

public sealed class UserRecordTests : IDisposable
{
    readonly Game game = new();

    public void Dispose() => game.Dispose();

    static BXUser User(string json) => BXUser.Read(WireJson.Read(json)!);

    [Fact]
    public void A_profile_becomes_somebody_whom_the_game_knows()
    {
        // Several fields compete here. The attribute "locked" is no boolean, and the user still
        // ends up locked, as the outer field says. Of the scores, sum_x1 (12) beats x1 (5), wins
        // is cut from 3.9 to 3, and "odd" reads as 0 although the text gives it 1.
        var user = HV_User.Create(User("""
            {"attribs":{"username":"ada","name":"Ada Lind","roles":"Normal,Guest","latitude":"59.5","locked":"perhaps","FB_ID":"z1",
             "existingLeagues":"{\"season\":\"12|||\"}","existingEventsData":"[]","gameData_best":"7"},
             "is_bot":false,"locked":true,"profile_scores":{"level":7,"sum_x1":12,"x1":5,"wins":3.9,"odd":1}}
            """))!;
        Assert.Equal("ada", user.userName);
        Assert.Equal("Ada Lind", user.name);
        Assert.Equal(59.5, user.latitude);
        Assert.Equal("z1", user.FB_ID);
        Assert.Equal("7", user.gameData!.GetAttribute("best"));
        Assert.True(user.bIsGuest);
        Assert.False(user.bIsHacker);
        Assert.True(user.bLocked);
        Assert.Empty(user.existingEventsData);
        Assert.Equal("12|||", user.existingLeagues["season"]);
        Assert.Equal(7, user.profileScores!.level);
        Assert.Equal(3, user.profileScores.wins);
        Assert.Equal(12.0, user.profileScores["x1"]);
        Assert.Equal(0.0, user.profileScores["odd"]);

        // Joining twice and leaving once leaves the player outside, so joins aren't counted.
        user.UpdateChannel("#clan", bConnected: true);
        user.UpdateChannel("#clan", bConnected: true);
        user.UpdateChannel("#clan", bConnected: false);
        Assert.False(user.IsJoinedToChannel("#clan"));
    }

    /// <summary>
    /// The comparison heeds case: "Owner" is as unknown as "none" and falls back to member, and so
    /// does null.
    /// </summary>
    [Theory, InlineData("owner", ClanRole.owner), InlineData("Owner", ClanRole.member), InlineData("none", ClanRole.member), InlineData(null, ClanRole.member)]
    public void A_member_whose_role_is_unknown_is_a_plain_one(string? role, ClanRole expected) =>
        Assert.Equal(expected, HV_User.Create(User("""{"attribs":{"username":"ada"}}"""), "1", "Wolves", role)!.clanRole);

    [Fact]
    public void A_login_takes_the_picture_that_its_account_names()
    {
        // Picture and device are each given twice. FB_PicUrl wins over picture_url, and device_id
        // over deviceid.
        var login = HV_Login.Create(User("""
            {"attribs":{"username":"ada","fbid":"z1","picture_url":"https://a/1","FB_PicUrl":"https://a/2","deviceid":"old","device_id":"new","roles":"hackers"}}
            """))!;
        Assert.Equal("https://a/2", login.picUrl);
        Assert.Equal("new", login.deviceID);
        Assert.True(login.IsHacker);
        Assert.Same(login.CreateUser(), login.CreateUser());   // each call updates the same object
        // Without attributes there is nobody to log in, so the result is null and not an empty
        // login.
        Assert.Null(HV_Login.Create(User("{}")));
    }

    [Fact]
    public void Scores_and_data_travel_between_games()
    {
        var scores = HV_ProfileScores.Create(User("""{"attribs":{"tag":"WLF","name":"Wolves","id":"5"},"profile_scores":{"x11":2.5,"active_wins":4}}"""))!;
        var read = HV_ProfileScores.Create(scores.ToJson())!;
        Assert.Equal("Wolves", read.userName);
        Assert.True(read.IsClanBased);
        Assert.Equal(2.5, read["x11"]);
        Assert.Equal(4.0, read["active_wins"]);
        // Writing, reading and writing again must give the same text, or scores would change on
        // their way from game to game.
        Assert.Equal(scores.ToJson(), read.ToJson());

        var data = new HV_GameData { userName = "ada" };
        data.SetAttribute("drone", "DZ1");
        data.SetAttribute("gone", "1");
        // An empty value removes the attribute: the text below holds "drone" but not "gone".
        data.SetAttribute("gone", "");
        Assert.Equal("""{"type":"HV_Async.HV_GameData","userName":"ada","attribs":{"drone":"DZ1"}}""", data.ToJson());
        Assert.Equal("DZ1", HV_GameData.Create(data.ToJson())!.GetAttribute("drone"));
        // Null, empty text, broken JSON and the JSON of another type give null instead of an
        // exception.
        foreach (var odd in new[] { null, "", "{", """{"type":"HV_Async.HV_Wallet"}""" })
            Assert.Null(HV_GameData.Create(odd));
    }
}
