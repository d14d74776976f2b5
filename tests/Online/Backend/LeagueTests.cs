/*
 * Checks how leagues are listed, described and joined, with a FakeBackend that is new for each
 * test. The constants give one league with rich data and one with gaps, and they are spliced into
 * answers to see what the parser makes of each field. Joining is tried for users, clans and
 * factions, and its answer may hold a segment whose members are read according to member_type.
 * Joining without a proper name must fail before a request leaves.
 */
namespace Kestrova.Tests;

public sealed class LeagueTests : IDisposable
{
    /// <summary>
    /// The start is given both as text and as a timestamp, which agree; "soon" is deliberately no
    /// date.
    /// </summary>
    const string Week = """
        {"league_id":"101","name":"Iron Week","description":null,"start_time_timestamp":1797811200,
        "start_time":"2026-12-21 00:00:00 +00:00","end_time":"soon","time_remaining":{"total_seconds":3600},
        "config":[{"config_type":"platform","config_data":[{"game_id":"any"}]},{"config_type":"rewards","config_data":null}]}
        """;
    const string PlainLeague = """{"league_id":"102","name":"","description":"","start_time_timestamp":0,"config":null}""";
    const string Clan = "0123456789abcdef0123456789abcdef";

    readonly FakeBackend backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// A user joins under their own mode and id. A clan joins as groups:clan, with the acting user
    /// added as caller in percent-encoded JSON; with a null caller that field is left out. The
    /// running list succeeds even though its answer has a count but no leagues.
    /// </summary>
    [Fact]
    public void Players_and_clans_enter_leagues() => backend.Check(
        new("GET leagues/guest/abc/running", "OnRunningLeaguesRetrieved", "OnRunningLeaguesRequestFailed",
            user => BXManager.FetchRunningLeagues(user, FakeBackend.Tag), """ "count":0 """),
        new("GET leagues/guest/abc/future start=0&limit=5", "OnFutureLeaguesRetrieved", "OnFutureLeaguesRequestFailed",
            user => BXManager.FetchFutureLeagues(user, TAG: FakeBackend.Tag), """ "count":0,"leagues":[] """),
        new("GET leagues/101", "OnLeagueDetailsRetrieved", "OnLeagueDetailsRetrievalFailed",
            _ => BXManager.FetchLeagueDetails("101", FakeBackend.Tag), $"\"league\":{Week}"),
        new("POST leagues/101/join mode=guest&id=abc", "OnLeagueJoined", "OnLeagueJoinFailed",
            user => new BXLeague { league_id = "101" }.JoinLeague(user, FakeBackend.Tag)),
        new($"POST leagues/101/join mode=groups%3aclan&id={Clan}&caller=%7b%22mode%22%3a%22guest%22%2c%22id%22%3a%22abc%22%7d",
            "OnLeagueJoined", "OnLeagueJoinFailed",
            user => new BXLeague { league_id = "101" }.JoinLeague(new BXClan { id = new(Clan) }, user, FakeBackend.Tag)),
        new($"POST leagues/101/join mode=groups%3afaction&id={Clan}", "OnLeagueJoined", "OnLeagueJoinFailed",
            _ => new BXLeague { league_id = "101" }.JoinLeague(new BXFaction { id = new(Clan) }, null, FakeBackend.Tag)));

    /// <summary>
    /// In the first case mode and id are both empty and the mode is reported, so it is checked
    /// first. The second shows that a null id counts as empty.
    /// </summary>
    [Theory]
    [InlineData("", "", "user mode cannot be empty"), InlineData("guest", null, "user id cannot be empty")]
    public void Nobody_enters_without_a_name(string mode, string? id, string problem)
    {
        Assert.Equal(problem, Assert.Throws<ArgumentException>(() => new BXLeague().JoinLeague(new BXUser(mode, id))).Message);
        Assert.Empty(backend.Requests);
    }

    [Fact]
    public void A_league_tells_when_it_is_and_what_belongs_to_it()
    {
        backend.AnswerFields = $"\"count\":2,\"leagues\":[{Week},{PlainLeague}]";
        backend.CallAndCollectEvents(user => BXManager.FetchRunningLeagues(user));
        var week = backend.GetReceived<List<BXLeague>>()[0];
        var plain = backend.GetReceived<List<BXLeague>>()[1];
        Assert.Equal("101", week.league_id);
        // The value is taken out of the nested total_seconds.
        Assert.Equal(3600, week.remaining_time);
        Assert.Equal(1797811200, week.start_time_timestamp);
        // An unreadable date becomes the default DateTime and does not spoil the rest of the
        // league.
        Assert.Equal(default, week.end_time);
        // Converting to UTC keeps the comparison independent of the time zone of the machine.
        Assert.Equal(new DateTime(2026, 12, 21), week.start_time.ToUniversalTime());
        Assert.Equal(["platform", "rewards"], week.configs!.Select(config => config.config_type));
        Assert.Equal(default, plain.start_time);
        // A missing time_remaining gives -1, so it cannot be mistaken for a league with 0 seconds
        // left.
        Assert.Equal(-1, plain.remaining_time);
        // A null config turns into an empty list, not null.
        Assert.Empty(plain.configs!);
    }

    /// <summary>
    /// The kind teams has no class here: its type is null, and its member stays in the list as a
    /// null entry.
    /// </summary>
    [Theory]
    [InlineData("user", typeof(BXUser), """{"attribs":{"username":"bob"},"profile_scores":{},"active_sessions":[]}""")]
    [InlineData("groups:clan", typeof(BXClan), $$"""{"id":"{{Clan}}"}"""), InlineData("teams", null, "{}")]
    public void A_divided_league_names_the_others(string kind, Type? type, string member)
    {
        backend.AnswerFields = $$"""
            "segment":{"segment_id":"{{Clan}}","evt_id":"101","segment_hint":"","is_full":true,
            "created_at":"2026-12-21 00:00:00 +01:00","member_type":"{{kind}}","members":[{{member}}]}
            """;
        backend.CallAndCollectEvents(user => new BXLeague { league_id = "101" }.JoinLeague(user));
        var segment = backend.GetReceived<BXLeagueSegmentInfo>();
        Assert.Equal("101", segment.event_id);
        Assert.True(segment.is_full);
        // Midnight at +01:00 is 23:00 of the day before in UTC. No conversion is made here, so
        // created_at must already hold UTC.
        Assert.Equal(new DateTime(2026, 12, 20, 23, 0, 0), segment.created_at);
        Assert.Equal(type, segment.member_type);
        Assert.Equal(type, Assert.Single(segment.members)?.GetType());
    }
}
