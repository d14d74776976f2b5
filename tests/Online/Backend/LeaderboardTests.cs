/*
 * Checks the leaderboard calls from request to parsed entry, using a FakeBackend that is new for
 * each test and disposed after it. The constants hold rows in the shapes the parser must accept,
 * and the tests put them into AnswerFields before making a call. Results are then read from the
 * raised event, either as its printed text or through GetReceived, which picks the value by its
 * type. Answers without proper scores must end in the failure event.
 */
namespace Kestrova.Tests;

public sealed class LeaderboardTests : IDisposable
{
    const string Row = """
        {"rank":1,"score":9000.0,"delta":2,"user":{"attribs":{"username":"ada"},"is_bot":"yes","profile_scores":{"level":7}}}
        """;
    /// <summary>
    /// Here the player's fields lie in the row itself, not under user as in the row above, and
    /// there is no delta.
    /// </summary>
    const string Friend = """{"rank":3,"score":4.0,"username":"bob","name":null,"profile_scores":{"level":5}}""";
    /// <summary>
    /// The player's own entry names its ranks and movement differently from the rows: rank_global,
    /// rank_friends and global_delta.
    /// </summary>
    const string You = """{"rank_global":14,"rank_friends":2,"score":1250.0,"global_delta":0}""";

    static readonly Dictionary<string, string> extra = new() { ["user.attrib.x"] = "1" };

    readonly FakeBackend backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// The two nearby calls differ in their counts: left out, they add nothing to the query, but an
    /// explicit higher_count of 0 is sent as higher=0. Zero and unset must therefore stay distinct.
    /// </summary>
    [Fact]
    public void Players_read_boards() => backend.Check(
        new("GET leaderboards type=win_loss_ratio&start=0&limit=100", "OnGlobalLBRetrieved", "OnGlobalLBFailed",
            _ => BXManager.FetchGlobalLeaderboards(LBType.WIN_LOSS_RATIO, TAG: FakeBackend.Tag),
            """ "leaderboards":{"other":{},"win_loss_ratio":{}} """),
        new("GET leaderboards/user/guest/abc start=0&limit=10&lb_id=1011&user.attrib.x=1", "OnUserLBRetrieved", "OnUserLBFailed",
            user => user.FetchLeaderboards(limit: 10, lb_id: "1011", extra_params: extra, TAG: FakeBackend.Tag),
            """ "leaderboards":{"score":{}} """),
        new("GET leaderboards/user/guest/abc/1011/entry user.attrib.x=1", "OnUserLBEntryRetrieved", "OnUserLBEntryFailed",
            user => user.FetchMyLBEntry("1011", extra, FakeBackend.Tag), """ "you":{} """),
        new("GET leaderboards/user/guest/abc/1011/nearby limit=5&top=10", "OnUserLBNearbyEntriesRetrieved",
            "OnUserLBNearbyEntriesFailed", user => user.FetchMyLBNearbyEntries("1011", TAG: FakeBackend.Tag),
            """ "leaderboards":{"score":{}} """),
        new("GET leaderboards/user/guest/abc/1011/nearby limit=5&top=10&higher=0&lower=2", "OnUserLBNearbyEntriesRetrieved",
            "OnUserLBNearbyEntriesFailed",
            user => user.FetchMyLBNearbyEntries("1011", higher_count: 0, lower_count: 2, TAG: FakeBackend.Tag),
            """ "leaderboards":{"score":{}} """));

    /// <summary>
    /// One score object feeds three results: you becomes the player's entry, global fills the first
    /// board and friends the second.
    /// </summary>
    [Fact]
    public void A_board_shows_the_player_all_and_their_friends()
    {
        backend.AnswerFields = $$$"""
            "leaderboards":{"score":{"you":{{{You}}},"global":[{{{Row}}}],"friends":[{{{Friend}}}],"total_entries":300,"total_score":2.5}}
            """;
        BXLeaderboard? all = null;
        BXLeaderboard? friends = null;
        // Both boards have the same type, so they are caught by their position in the event; the
        // handler has to be in place before the call.
        Brevix.Events.Leaderboards.OnUserLBRetrieved.Add((_, allPlayers, friendsOnly, _) =>
        {
            all = allPlayers;
            friends = friendsOnly;
        });
        backend.CallAndCollectEvents(user => user.FetchLeaderboards(LBType.WINS, lb_id: "1011"));
        var you = backend.GetReceived<LBEntry>();
        var first = Assert.Single(all!.entries);
        var friend = Assert.Single(friends!.entries);
        Assert.Equal(backend.User, you.user);
        Assert.Equal(14ul, you.rank);
        Assert.Equal(2ul, you.rank_friends);
        Assert.Equal(1250, you.score);
        Assert.Equal(0, you.pos_delta);
        Assert.Equal(1ul, first.rank);
        Assert.Equal(9000, first.score);
        Assert.Equal(2, first.pos_delta);
        Assert.Equal("ada", first.user!.attribs["username"]);
        // The answer says "yes" as text, which does not count as true.
        Assert.False(first.user.is_bot);
        Assert.Equal(3ul, friend.rank);
        Assert.Equal(4, friend.score);
        // A row without delta gives null, whereas the player's global_delta of 0 gives 0: unknown
        // and unmoved are different results.
        Assert.Null(friend.pos_delta);
        Assert.Equal(5, friend.user!.profile_scores.scores["level"]);
        // A null name still leaves its key, while rank, score and profile_scores stay out of the
        // attributes.
        Assert.Equal(["username", "name"], friend.user.attribs.Keys);
        Assert.Equal("1011", all.lb_id);
        // The call passes both WINS and an lb_id, yet the board carries the id alone and leaves
        // its type null.
        Assert.Null(all.type);
        // The field is the key under which the board stood in leaderboards.
        Assert.Equal("score", all.field);
        Assert.Equal(300, all.total_entries);
        Assert.Equal(2.5, friends.total_score);
    }

    [Fact]
    public void A_player_who_has_not_played_has_moved_nowhere()
    {
        // The answer leaves global_delta out, which is why pos_delta stays null below.
        backend.AnswerFields = """ "you":{"rank_global":0,"score":-1.0} """;
        Assert.Equal("OnUserLBEntryRetrieved(LBEntry, -1, -1, 1011, none)", backend.CallAndCollectEvents(user => user.FetchMyLBEntry("1011")));
        Assert.Null(backend.GetReceived<LBEntry>().pos_delta);
    }

    /// <summary>
    /// The three cases are a score without a decimal point, a row without a score, and no board at
    /// all. Each must raise the failure event with code -20.
    /// </summary>
    [Theory]
    [InlineData(""" "score":{"all":[{"rank":1,"score":12,"user":{}}]} """), InlineData(""" "score":{"all":[{"rank":1,"user":{}}]} """)]
    [InlineData("")]
    public void A_board_without_proper_scores_is_refused(string boards)
    {
        // The doubled braces are literal ones around the inserted text, so the empty case yields
        // an empty leaderboards object.
        backend.AnswerFields = $"\"leaderboards\":{{{boards}}}";
        Assert.Equal("OnGlobalLBFailed(-20, none)", backend.CallAndCollectEvents(_ => BXManager.FetchGlobalLeaderboards(null)));
    }
}
