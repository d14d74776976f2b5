/*
 * Checks that a player's events, leagues and hacker mark are found again after a second login. A
 * record copied from the logged-in user makes the changes one after another, and each waits for
 * its callback before the next begins. A second record, copied from the user of the new login, is
 * then compared with what was written.
 */
namespace Kestrova.Tests;

public sealed class PlayerRecordTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Each board names the same user attribute in extra_param, which is why boards a and b both
    /// decode to the player's group, g7, later on.
    /// </summary>
    static HV_League League(string id, params string[] boards)
    {
        var league = new HV_League { id = id, type_id = "type " + id };
        league.leaderboardConfigs.AddRange(boards.Select(board => new HV_LeaderboardConfig { id = board, extra_param = "user.attrib.event_group_id" }));
        return league;
    }

    [Fact]
    public void Leagues_and_events_are_there_again_after_the_next_login()
    {
        using var client = new Client(services);
        client.Enter("Ada");
        var player = new HV_Player();
        player.CopyFrom(client.User);
        Assert.Equal(("Ada", client.User.id), (player.user.name, player.userName));

        // The change must return true; the result is the text of the callback that follows it.
        string Change(Func<bool> change) => client.Hear(_ => Assert.True(change()));
        Assert.Equal($"OnProfileUpdated({client.User.id}, 1)", Change(() => player.UpdateExistingEventsData("1", "one", event_group: "g7")));
        Assert.Equal($"OnProfileUpdated({client.User.id}, type 1type 2)", Change(() => player.AddExistingLeagues([League("1", "a", "b"), League("2")])));
        // Event 3 is accepted here but must be missing after the next login, when 1 is the only
        // key left.
        Change(() => player.UpdateExistingEventsData("3", "gone"));
        Assert.True(player.AddExistingLeague(League("1", "a", "b")));   // as it is
        // A league with an id but no type and no boards is turned down.
        Assert.False(player.AddExistingLeague(new() { id = "5" }));
        Assert.Equal($"OnProfileUpdated({client.User.id}, 2;)", Change(() => player.RemoveExistingLeague("2")));
        Assert.False(player.RemoveExistingLeague("2"));
        client.Hear(_ => player.SetHacker());

        client.Hear(user => user.Login(client.Key));
        var again = new HV_Player();
        again.CopyFrom(BXManager.User!);
        Assert.Equal(["1"], again.existingEventsData.Keys);
        Assert.Equal("type 1", again.GetExistingLeagueTypeID("1"));
        var (league, values) = HV_Player.GetLeagueDecoded(again.existingLeagues["type 1"]);
        Assert.Equal(("1", "g7", "g7"), (league, values["a"], values["b"]));
        Assert.Equal((true, "g7"), (again.user.bIsHacker, again.user.event_group_id));
        // Packed form: the league's id, three bars, then board and value parted by ^;^, with ^,^
        // after each pair.
        Assert.Equal("1|||a^;^g7^,^b^;^g7^,^", again.CreateUser().existingLeagues["type 1"]);
    }
}
