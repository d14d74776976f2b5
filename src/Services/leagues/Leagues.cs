using System.Text.Json.Nodes;

namespace Services;

/// Tells which leagues there are. The game asks its league service when it opens the events, and the backend for single ones.
static class Leagues
{
    const int NearSeconds = 3600;

    public static void Map(BackendWire to)
    {
        to.Get($"leagues/{BackendWire.User}/running", Access.Owner, call => Several(call, Calendar(call).Running(Time(call))));
        to.Get($"leagues/{BackendWire.User}/future", Access.Owner, call => Several(call, Coming(call, call.Fields.Number("limit", 5, 1, 20))));
        to.Get("leagues/{league}", Access.Player, call => new { league = Show(call, Asked(call)) });
        to.Post("leagues/{league}/join", Access.Player, Segments.Join);
    }

    public static void Map(JsonWire to)
    {
        to.Post("hvgamesapi/fetchRunningLeague", call => Several(call, Calendar(call).Running(Time(call))));
        to.Post("hvgamesapi/fetchUpcomingLeague", call => Several(call, Coming(call, call.Body<Upcoming>()?.count ?? 2)));
    }

    sealed record Upcoming(int count = 2);

    static Calendar Calendar(Call call) => call.Realm.World.Calendar;

    static DateTimeOffset Time(Call call) => call.Realm.Time.GetUtcNow();

    static IEnumerable<League> Coming(Call call, int limit) =>
        Calendar(call).Coming(Time(call)).Skip(call.Fields.Number("start", 0, 0, 100)).Take(Math.Clamp(limit, 1, 20));

    static Refusal None() => new(-60001, "E_NO_LEAGUE_DATA_FOUND", "There is no such league.");

    public static League Asked(Call call) => Calendar(call).Find(call["league"], Time(call)) ?? throw None();

    /// Refuses if there are none, since the game takes an empty list for no answer at all.
    static object Several(Call call, IEnumerable<League> leagues)
    {
        var shown = leagues.Select(league => Show(call, league)).ToList();
        return shown.Count > 0 ? new { count = shown.Count, leagues = shown } : throw None();
    }

    public static JsonObject Show(Call call, League league)
    {
        var (now, shown) = (Time(call), league.Template.DeepClone().AsObject());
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
            ["time_remaining"] = new JsonObject { ["total_seconds"] = now < league.Start ? -2 : now >= league.End ? -1 : (long)(league.End - now).TotalSeconds },
            ["config"] = config,
        };
    }

    /// 'lb_id' stands before 'user_rank': other versions of the game may need that order.
    static JsonObject Show(Call call, Board board)
    {
        var (shown, ranking) = (new JsonObject { ["lb_id"] = board.Id }, Ranking.Of(call, board));
        foreach (var (name, value) in board.Template)
            shown[name] = value?.DeepClone();
        shown["user_rank"] = JsonNode.Parse(Reply.Json(Boards.You(call, ranking, "score")));
        shown["total_entries"] = ranking.Count;
        shown["total_score"] = JsonNode.Parse(Reply.Json(ranking.Total));
        return shown;
    }

    /// Sends a message about each league that has come near, begun or ended since the player's game last asked for its messages.
    public static void Announce(Call call)
    {
        var told = call.Db.One<long?>("SELECT told FROM league_mark WHERE player = @Player", new { call.Player }) ?? call.Now;
        var last = Math.Max(told, Time(call).AddDays(-Services.Calendar.DaysToClaim).ToUnixTimeSeconds());   // earlier prizes can't be claimed any more
        if (last < call.Now)
            foreach (var league in Calendar(call).Between(DateTimeOffset.FromUnixTimeSeconds(last).AddDays(-1), Time(call).AddDays(1)))
                foreach (var (type, at) in new[]
                {
                    ("upcoming_league", league.Start.ToUnixTimeSeconds() - NearSeconds), ("league_started", league.Start.ToUnixTimeSeconds()),
                    ("league_completed", league.End.ToUnixTimeSeconds()),
                })
                    if (at > last && at <= call.Now && (type != "league_completed" || HasJoined(call, league)))
                        Mailbox.SendEvent(call, call.Player, type, new { league = Show(call, league) });
        call.Db.Do("INSERT INTO league_mark (player, told) VALUES (@Player, @Now) ON CONFLICT (player) DO UPDATE SET told = @Now", new { call.Player, call.Now });
    }

    static bool HasJoined(Call call, League league) =>
        Profiles.Attributes(call.Db, call.Player).GetValueOrDefault("existingLeagues", "").Contains($"\"{league.Id}|||")
        || league.Boards.Any(board => call.Db.One<string>("SELECT owner FROM entry WHERE board = @Id AND owner = @Player", new { board.Id, call.Player }) != null);
}
