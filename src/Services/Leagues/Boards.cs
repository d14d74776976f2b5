namespace Services;

/// <summary>Reads the boards of leagues.</summary>
static class Boards
{
    const int MaxShown = 100;

    /// <summary>Entries up to which a board shows how far each place has moved. On larger boards that would take too long.</summary>
    const int MaxCompared = 1000;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get("leaderboards", Access.Player, call =>
        {
            var (key, ranking) = GetRequestedBoard(call);
            return new { leaderboards = new Dictionary<string, object> { [key] = WithTotals(ranking, new { all = Rows(call, ranking, key) }) } };
        });
        endpoints.Get($"leaderboards/user/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, call =>
        {
            var (key, ranking) = GetRequestedBoard(call);
            return new
            {
                leaderboards = new Dictionary<string, object>
                {
                    [key] = WithTotals(ranking, new { you = GetOwnRow(call, ranking, key), global = Rows(call, ranking, key), friends = FriendRows(call, ranking, key) }),
                },
            };
        });
        endpoints.Get($"leaderboards/user/{BackendEndpoints.PlayerPath}/{{board}}/nearby", Access.PlayerInPath, ShowNearby);
        endpoints.Get($"leaderboards/user/{BackendEndpoints.PlayerPath}/{{board}}/entry", Access.PlayerInPath, call =>
        {
            var ranking = Ranking.ForBoard(call, Find(call, call["board"]));
            return new { you = GetOwnRow(call, ranking, "score"), total_entries = ranking.Count, total_score = ranking.Total };
        });
    }

    static Board Find(Call call, string id) =>
        call.Context.Data.Calendar.FindBoard(id, call.Context.Time.GetUtcNow()) ?? throw Refusal.NotFound("There is no such board.");

    /// <summary>The board that the fields ask for: one of a league, or all players by one of their scores. Rows hold the score under the key.</summary>
    static (string Key, Ranking) GetRequestedBoard(Call call)
    {
        if (call.Fields["lb_id"] is { } board)
            return ("score", Ranking.ForBoard(call, Find(call, board)));

        if (call.Fields["type"] is { Length: > 0 } type)
            return (type, Ranking.ForScore(call, type));

        return ("score", Ranking.ForScore(call, "level"));
    }

    static object WithTotals(Ranking ranking, object rows) =>
        System.Text.Json.JsonElement.Parse(Reply.Join(rows, new { total_entries = ranking.Count, total_score = ranking.Total }));

    /// <summary>The player's own place. 'global_delta' is there only for players who have a place: without it, the game gives no prize.</summary>
    public static Dictionary<string, object> GetOwnRow(Call call, Ranking ranking, string key)
    {
        if (call.Player == "" || ranking.FindRow(call.Player) is not { } row)
            return new() { ["rank_global"] = 0, [key] = -1.0 };

        var friends = ranking.FriendsOf(call.Player).Count(friend => friend.Score > row.Score);
        return new() { ["rank_global"] = ranking.Rank(row), ["rank_friends"] = friends + 1, [key] = row.Score, ["global_delta"] = 0 };
    }

    static List<Dictionary<string, object>> Rows(Call call, Ranking ranking, string key) =>
        Show(call, ranking.Rows(call.Fields.GetNumber("start", 0, 0, int.MaxValue), call.Fields.GetNumber("limit", MaxShown, 1, MaxShown)), key, "delta");

    static List<Dictionary<string, object>> Show(Call call, List<(long Rank, Ranking.Row Row)> rows, string key, string changeKey,
        Dictionary<string, long>? earlierRanks = null) =>
        [.. rows.Select(ranked => new Dictionary<string, object>
        {
            ["rank"] = ranked.Rank,
            [key] = ranked.Row.Score,
            [changeKey] = (earlierRanks?.GetValueOrDefault(ranked.Row.Owner, ranked.Rank) ?? ranked.Rank) - ranked.Rank,
            ["user"] = User(call.Db, ranked.Row.Owner),
        })];

    /// <summary>The game tells a clan from a player by the clan's id and tag.</summary>
    static object User(Db db, string owner) => Clans.Find(db, Clans.ClanKind, owner) is { } clan
        ? new { attribs = new { id = clan.Id, name = clan.Name, tag = Profiles.Attributes(db, clan.Id).GetValueOrDefault("tag", "") } }
        : new { attribs = PublicUser.GetBoardAttributes(db, owner), is_bot = PublicUser.IsBot(db, owner), profile_scores = Scores.GetAll(db, owner) };

    static IEnumerable<object> FriendRows(Call call, Ranking ranking, string key) =>
        ranking.FriendsOf(call.Player).OrderByDescending(row => row.Score).Take(MaxShown).Select((row, i) =>
        {
            var shown = new Dictionary<string, object> { ["rank"] = i + 1, [key] = row.Score };
            foreach (var (name, value) in PublicUser.GetBoardAttributes(call.Db, row.Owner))
                shown.TryAdd(name, value);

            shown["profile_scores"] = Scores.GetAll(call.Db, row.Owner);
            return shown;
        });

    static object ShowNearby(Call call)
    {
        var board = Find(call, call["board"]);
        var ranking = Ranking.ForBoard(call, board);
        Dictionary<string, long>? earlierRanks = null;
        var limit = call.Fields.GetNumber("limit", 5, 0, MaxShown);
        var top = call.Fields.GetNumber("top", 10, 0, MaxShown);
        var higher = call.Fields.GetNumber("higher", limit / 2, 0, MaxShown);
        var lower = call.Fields.GetNumber("lower", limit / 2, 0, MaxShown);
        List<(long, Ranking.Row)> nearbyRows = [];
        if (limit > 0 && ranking.FindRow(call.Player) is { } ownRow)
        {
            var rank = ranking.Rank(ownRow);
            var first = Math.Max(1, rank - higher);
            nearbyRows = ranking.Rows(first - 1, (int)Math.Min(limit, rank + lower - first + 1));
            if (ranking.Count <= MaxCompared)   // places are compared with those when the player reached this score
                earlierRanks = Ranking.ForBoard(call, board, DateTimeOffset.FromUnixTimeSeconds(ownRow.ReachedAt)).Rows(0, MaxCompared)
                    .ToDictionary(earlier => earlier.Row.Owner, earlier => earlier.Rank);
        }

        return new
        {
            leaderboards = new
            {
                score = WithTotals(ranking, new
                {
                    you = GetOwnRow(call, ranking, "score"),
                    global = Show(call, nearbyRows, "score", "global_delta", earlierRanks),
                    top = Show(call, top > 0 ? ranking.Rows(0, top) : [], "score", "global_delta", earlierRanks),
                }),
            },
        };
    }
}
