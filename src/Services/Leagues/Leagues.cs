using System.Text.Json.Nodes;

namespace Services;

/// <summary>Tells which leagues there are. The game asks its league service when it opens the events, and the backend for single ones.</summary>
static class Leagues
{
    const int NoticePeriod = 3600;
    const int MaxNews = 4;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get($"leagues/{BackendEndpoints.PlayerPath}/running", Access.PlayerInPath, call => ShowAll(call, Calendar(call).GetRunning(Time(call))));
        endpoints.Get($"leagues/{BackendEndpoints.PlayerPath}/future", Access.PlayerInPath, call => ShowAll(call, GetUpcoming(call, call.Fields.GetNumber("limit", 5, 1, 20))));
        endpoints.Get("leagues/{league}", Access.Player, call => new { league = Show(call, RequireLeague(call)) });
        endpoints.Post("leagues/{league}/join", Access.Player, LeagueSegments.Join);
    }

    public static void Map(JsonEndpoints endpoints)
    {
        endpoints.PostReadOnly("hvgamesapi/fetchRunningLeague", call => ShowAll(call, Calendar(call).GetRunning(Time(call))));
        endpoints.PostReadOnly("hvgamesapi/fetchUpcomingLeague", call => ShowAll(call, GetUpcoming(call, call.Body<Upcoming>()?.count ?? 2)));
    }

    sealed record Upcoming(int count = 2);

    static Calendar Calendar(Call call) => call.Context.Data.Calendar;

    static DateTimeOffset Time(Call call) => call.Context.Time.GetUtcNow();

    static IEnumerable<League> GetUpcoming(Call call, int limit) =>
        Calendar(call).GetUpcoming(Time(call)).Skip(call.Fields.GetNumber("start", 0, 0, 100)).Take(Math.Clamp(limit, 1, 20));

    static Refusal NotFound() => new(-60001, "E_NO_LEAGUE_DATA_FOUND", "There is no such league.");

    public static League RequireLeague(Call call) => Calendar(call).Find(call["league"], Time(call)) ?? throw NotFound();

    /// <summary>Refuses if there are none, since the game takes an empty list for no answer at all.</summary>
    static object ShowAll(Call call, IEnumerable<League> leagues)
    {
        var shown = leagues.Select(league => Show(call, league)).ToList();
        return shown.Count > 0 ? new { count = shown.Count, leagues = shown } : throw NotFound();
    }

    static JsonObject Show(Call call, League league)
    {
        var shown = league.Template.DeepClone().AsObject();
        var boards = shown["config"]!.AsArray().First(block => (string?)block!["config_type"] == "leaderboards")!["config_data"]!.AsArray();
        foreach (var (board, i) in league.Boards.Select((board, i) => (board, i)))
            boards[i] = Show(call, board);

        var config = shown["config"]!.DeepClone();
        return new()
        {
            ["league_id"] = league.Id,
            ["type_id"] = league.Id,   // the game remembers one league of each type
            ["name"] = league.Name,
            ["description"] = (string?)shown["description"] ?? "",
            ["start_time"] = Reply.Date(league.Start),
            ["start_time_timestamp"] = league.Start.ToUnixTimeSeconds(),
            ["end_time"] = Reply.Date(league.End),
            ["end_time_timestamp"] = league.End.ToUnixTimeSeconds(),
            ["time_remaining"] = new JsonObject { ["total_seconds"] = GetRemainingSeconds(league, Time(call)) },
            ["config"] = config,
        };
    }

    /// <summary>Below 0, the game reads a state: -2 before the league's start, -1 after its end.</summary>
    static long GetRemainingSeconds(League league, DateTimeOffset now)
    {
        if (now < league.Start)
            return -2;

        return now >= league.End ? -1 : (long)(league.End - now).TotalSeconds;
    }

    /// <summary>'lb_id' stands before 'user_rank': other versions of the game may need that order.</summary>
    static JsonObject Show(Call call, Board board)
    {
        var shown = new JsonObject { ["lb_id"] = board.Id };
        var ranking = Ranking.ForBoard(call, board);
        foreach (var (name, value) in board.Template)
            shown[name] = value?.DeepClone();

        shown["user_rank"] = JsonNode.Parse(Reply.Json(Boards.GetOwnRow(call, ranking, "score")));
        shown["total_entries"] = ranking.Count;
        shown["total_score"] = JsonNode.Parse(Reply.Json(ranking.Total));
        return shown;
    }

    /// <summary>What to tell a player of leagues: all that has happened up to the time <paramref name="Until"/>.</summary>
    public sealed record News(long Until, List<(long At, string Type, JsonObject League)> Messages);

    /// <summary>The time up to which the player knows the news of leagues. At most 'DaysToClaim' ago, since older prizes can't be claimed any more.</summary>
    static long GetLastNewsTime(Call call) => Math.Max(Time(call).AddDays(-Services.Calendar.DaysToClaim).ToUnixTimeSeconds(),
        call.Db.One<long?>("SELECT told FROM league_mark WHERE player = @Player", new { call.Player }) ?? call.Now);

    /// <summary>
    /// Finds the latest news of each league that has come near, begun or ended since the player's last news, the earliest first. Returns only a few, since
    /// the player's places in each league take long to count. The rest follows with the next request.
    /// </summary>
    public static object FindNews(Call call)
    {
        var last = GetLastNewsTime(call);
        (long At, string Type, League League) GetLatestNews(League league)
        {
            var start = league.Start.ToUnixTimeSeconds();
            var end = league.End.ToUnixTimeSeconds();
            if (call.Now >= end)
                return (end, "league_completed", league);

            return call.Now >= start ? (start, "league_started", league) : (start - NoticePeriod, "upcoming_league", league);
        }
        var news = Calendar(call).GetLeagues(DateTimeOffset.FromUnixTimeSeconds(last), Time(call).AddDays(1)).Select(GetLatestNews)
            .Where(entry => entry.At > last && entry.At <= call.Now && (entry.Type != "league_completed" || HasJoined(call, entry.League))).OrderBy(entry => entry.At).ToList();
        var until = news.Count > MaxNews ? news[MaxNews - 1].At : call.Now;
        return new News(until, [.. news.Where(entry => entry.At <= until).Select(entry => (entry.At, entry.Type, Show(call, entry.League)))]);
    }

    /// <summary>Sends the player what <see cref="FindNews"/> has found, unless another request has done so meanwhile.</summary>
    public static void Announce(Call call)
    {
        var last = GetLastNewsTime(call);
        var news = (News)call.PreparationResult!;
        foreach (var (_, type, league) in news.Messages.Where(entry => entry.At > last))
            Mailbox.SendInEventFormat(call, call.Player, type, new { league });

        call.Db.Execute("INSERT INTO league_mark (player, told) VALUES (@Player, @Until) ON CONFLICT (player) DO UPDATE SET told = @Until WHERE league_mark.told < @Until",
            new { call.Player, news.Until });
    }

    /// <summary>Whether the player has joined the league, as the game notes in their profile ("ID|||…"), or has an entry on one of its boards.</summary>
    static bool HasJoined(Call call, League league) =>
        call.Db.One<string>("SELECT value FROM attribute WHERE owner = @Player AND name = 'existingLeagues'", new { call.Player })?.Contains($"\"{league.Id}|||") == true
        || league.Boards.Any(board => call.Db.One<string>("SELECT owner FROM entry WHERE board = @Id AND owner = @Player", new { board.Id, call.Player }) != null);
}
