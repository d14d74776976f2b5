/*
 * Checks how a finished match is turned into the game's session record, and how the list of
 * sessions stays free of duplicates and notices revenge. Record builds a backend record in which
 * ada is the player and bob the opponent. The custom data always goes to the side of whoever
 * created the match.
 */
namespace Kestrova.Tests;

public sealed class MatchRecordTests : IDisposable
{
    readonly Game game = new();

    public void Dispose() => game.Dispose();

    static BXHistoryRecord Record(string id, string result, bool isOwn, string custom = "{}")
    {
        // The backend keeps custom data per side, so it lands in "extra" if ada began the match
        // and in "oppn_extra" if bob did.
        var (own, theirs) = isOwn ? (custom, "{}") : ("{}", custom);
        var record = new BXHistoryRecord { owner = new("username", "ada") };
        record.update(WireJson.Read($$"""
            {"sess_id":"{{id}}","result":"{{result}}","score":1500.0,"oppn_score":20.0,"creator":{{(isOwn ? "true" : "false")}} ,"league_id":101,
             "extra":{"custom":{{own}} },"oppn_extra":{"custom":{{theirs}} },
             "start_time":"2026-12-26 20:22:24 +00:00","oppn":{"username":"bob","name":"Bob"} }
            """)!);
        return record;
    }

    [Theory]
    [InlineData("win", true, HV_Result_Type.Win, "ada")]
    [InlineData("loss", false, HV_Result_Type.Loss, "bob")]
    [InlineData("tie", true, HV_Result_Type.Tie, "")]
    public void A_match_is_seen_from_the_players_side_whoever_began_it(string result, bool isOwn, HV_Result_Type expected, string winner)
    {
        var match = new HV_Session();
        match.CopyFrom(Record("1", result, isOwn,
            """{"to_state":"revengetaken","from_state":"1","fromPicUrl":"https://a/1","user_gameData":"{","user_profileScores":"{\"level\":7}"}"""));
        Assert.Equal(expected, match.UserResult);
        Assert.Equal(winner, match.winner);
        Assert.Equal("101", match.leagueId);
        Assert.Equal("ada", match.UserInfo.userName);
        Assert.Equal(1500.0, match.UserInfo.score);
        Assert.Equal("bob", match.OppnInfo.userName);
        Assert.Equal(20.0, match.OppnInfo.score);
        // The creator's state is "from_state", the other side's "to_state". States are read as
        // numbers or as names in any case: "1" is CanTakeRevenge.
        Assert.Equal(isOwn ? HV_Session_State.CanTakeRevenge : HV_Session_State.RevengeTaken, match.state);
        Assert.Equal(7, match.from.profileScores!.level);
        Assert.Equal("https://a/1", match.from.picUrl);
        // The game data is broken JSON. It becomes null and does not spoil the other fields.
        Assert.Null(match.from.gameData);
        Assert.Equal(7, match.from.GetUser()!.profileScores!.level);
    }

    [Fact]
    public void Each_match_stands_once_in_the_list_and_is_answered_once()
    {
        var matches = new HV_Sessions();
        Assert.Equal(0, matches.AddSession(Record("1", "loss", isOwn: false)));
        Assert.Equal(1, matches.AddSession(Record("2", "win", isOwn: true)));
        Assert.Equal(0, matches.AddSession(Record("3", "win", isOwn: true, """{"revengeSessionId":"1","from_state":"3"}"""), atIndex: 0));
        // Match 3 was put in front and moved match 1 to index 1. Adding match 1 again returns that
        // index and ignores the wish for index 0.
        Assert.Equal(1, matches.AddSession(Record("1", "loss", isOwn: false), atIndex: 0));
        Assert.Equal(3, matches.RecentSessions.Count);
        // Match 3 names match 1 as the one it avenges, so match 1 changes its state and match 2
        // does not.
        matches.CheckForRevengeTaken();
        Assert.Equal(HV_Session_State.RevengeTakenAgainst, matches.GetSession("1")!.state);
        Assert.Equal(HV_Session_State.None, matches.GetSession("2")!.state);
    }
}
