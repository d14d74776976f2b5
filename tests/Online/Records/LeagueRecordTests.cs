/*
 * Checks how leagues, their boards and their score rows are built from backend data, and how a
 * league's status follows the time. The helpers write a league whose times are offsets from one
 * fixed moment, to which the first test also sets the server clock. A league's configuration
 * blocks decide whether it is accepted and how its players are divided.
 */
namespace Kestrova.Tests;

public sealed class LeagueRecordTests : IDisposable
{
    readonly Game game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Start and end are seconds after 1,700,000,000: by default the league begins at 100 and lasts
    /// an hour. The written start time stays the same whatever the offsets are.
    /// </summary>
    static BXLeague League(string blocks, long start = 100, long end = 3700, long remaining = -2) => BXLeague.Read(WireJson.Read($$"""
        {"league_id":"12","name":"Iron week","description":"","start_time":"2026-12-26 20:00:00 +00:00","start_time_timestamp":{{1_700_000_000 + start}},
         "end_time_timestamp":{{1_700_000_000 + end}},"time_remaining":{"total_seconds":{{remaining}}},"config":[{{blocks}}]}
        """)!);

    static string Block(string type, string data) => $$"""{"config_type":"{{type}}","config_data":[{{data}}]}""";

    /// <summary>
    /// Without a platform block that fits this game a league is refused, so tests that add one to a
    /// list pass this block.
    /// </summary>
    static readonly string everywhere = Block("platform", """{"game_id":"any","device":"None"}""");

    /// <summary>Games add 30 seconds to both times.</summary>
    [Fact]
    public void A_league_begins_and_ends_a_little_after_its_time()
    {
        ServerTime.Set(1_700_000_000);
        game.Run(5.5f);   // after it was set, the clock stands still for 5 seconds
        var leagues = new HV_Leagues();
        var changes = new List<string>();
        // The handler is added before the league, so the list compared at the end would also show
        // a change reported while adding.
        HV_League.StatusChanged.Add((league, before, newStatus) => changes.Add($"{league.name}: {before} {newStatus}"));
        Assert.Equal(0, leagues.AddLeague(League(everywhere), HV_LeagueStatus.UpComing));
        var league = leagues.leagueList[0];
        // Start 100 plus 30 is 130 seconds away, which is 2 minutes and 10 seconds.
        Assert.Equal("00D : 00H : 02M : 10S", league.TimeRemainingStr);
        // The game's clock and the leagues advance together. 131 steps go one second past the
        // start at 130.
        for (var second = 0; second < 131; second++)
        {
            game.Run(1);
            leagues.Update(1);
        }

        // The end is at 3700 + 30 = 3730, and 3730 - 131 = 3599 seconds, or 59:59. The trimmed
        // form leaves out the days when there are none.
        Assert.Equal("00H:59M:59S", league.TimeRemainingWithTrim);
        Assert.Equal(HV_LeagueStatus.Started, league.Status);
        // 3600 seconds are more than the 3599 left, so this one step completes the league although
        // the server clock has not moved.
        leagues.Update(3600);
        Assert.Equal(["Iron week: UpComing Started", "Iron week: Started Completed"], changes);
    }

    [Fact]
    public void A_league_for_another_game_is_left_out()
    {
        var leagues = new HV_Leagues();
        Assert.Equal(-1, leagues.AddLeague(League(""), HV_LeagueStatus.Started));
        Assert.Equal(-1, leagues.AddLeague(League(Block("platform", """{"game_id":"chess","device":"android"}""")), HV_LeagueStatus.Started));
        Assert.Equal(0, leagues.AddLeague(League(everywhere), HV_LeagueStatus.Started));
        // The same id is not added twice: the index of the existing league comes back.
        Assert.Equal(0, leagues.AddLeague(League(everywhere), HV_LeagueStatus.Started));
        Assert.Single(leagues.leagueList);
    }

    /// <summary>
    /// The ranked field tells profile, league or session, and the dividing parameter tells group or
    /// attribute. Each rule is independent, so the expected text must name exactly those that
    /// apply.
    /// </summary>
    [Theory]
    [InlineData("scores['x1']", "user.segment.segment_id", "profile group")]
    [InlineData("league_scores[x11]", "user.attrib.event_group_id", "league attribute")]
    [InlineData("session.data['score']", "", "session")]
    public void A_board_says_what_it_ranks_and_how_it_is_divided(string ranks, string divides, string expected)
    {
        // No number of entries is given, which reads as -1 rather than 0, and the 2 for clamped
        // scores does not count as true.
        var board = HV_LeaderboardConfig.Create(WireJson.Read($$"""
            {"lb_id":"a","lb_field":"{{ranks}}","lb_params":["{{divides}}"],"total_score":5,"lb_exclude_clamped":2,"user_rank":{"rank_global":5,"score":7.5} }
            """))!;
        var criteria = new (bool Applies, string Name)[] { (board.bIsProfileScoreBased, "profile"), (board.bIsLeagueBased, "league"), (board.bIsSessionBased, "session"),
            (board.bIsLeagueGroupBased, "group"), (board.bIsBasedOn_event_group_id, "attribute") };
        Assert.Equal(expected, string.Join(' ', criteria.Where(criterion => criterion.Applies).Select(criterion => criterion.Name)));
        Assert.Equal(5, board.totalScore);
        Assert.Equal(-1, board.totalEntries);
        Assert.False(board.bIsExcludeClamped);
        Assert.Equal(7.5, board.you!.score);
        Assert.False(board.you.DidPlayed);
    }

    [Fact]
    public void The_last_division_that_says_a_size_counts()
    {
        // The size may be a number or a text. The last division, by user, names no size, so the
        // clan division before it wins over the first.
        var league = HV_League.Create(League(Block("segmentation", """{"user":{"segment_size":50}},{"groups:clan":{"segment_size":"5"}},{"user":{}}""")))!;
        Assert.True(league.bIsGroupingBased);
        Assert.False(league.bIsUserGroupingBased);
        Assert.True(league.bIsClanGroupingBased);
    }

    [Fact]
    public void A_row_of_a_board_may_be_a_clan()
    {
        // The first entry has a tag and is shown as a clan, with the clan's name and id instead of
        // the username. The second is an ordinary player.
        var board = new BXLeaderboard { entries = [Entry("""{"tag":"WLF","name":"Wolves","id":"5","username":"x"}"""), Entry("""{"username":"ada","fname":"Ada"}""")] };
        var scores = new HV_GameScores { id = "b" };
        scores.PopulateYou(board.entries[1], 2, 3);
        scores.Populate(scores.global, board);
        Assert.Equal("Wolves", scores.global[0].userName);
        Assert.Equal("5", scores.global[0].clanId);
        Assert.Equal("Ada", scores.global[1].firstName);
        Assert.Equal("b", scores.you!.id);
        Assert.True(scores.bIsClanBased);
        // The update finds the player's own row by user name and board id, so both must match what
        // was filled in above.
        scores.UpdateProfileScores(new() { userName = "ada", name = "new" }, "b");
        Assert.Equal("new", scores.you.GetUser()!.profileScores!.name);

        static LBEntry Entry(string attributes) => new() { user = BXUser.Read(WireJson.Read($$"""{"attribs":{{attributes}} }""")!), score = 1 };
    }
}
