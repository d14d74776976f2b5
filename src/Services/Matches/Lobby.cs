/*
 * Serves two lists of players whose value in one score is near the caller's: a random pick, and a
 * page sorted by distance that comes with the caller's friends. Both routes search through
 * FindNear, which reads the score and profile tables, and Show then turns each player found into a
 * reply object. Nothing is written, and no state is kept between calls.
 */
namespace Services;

/// <summary>Finds players to fly against, near one's own level. There is always somebody.</summary>
static class Lobby
{
    const int MaxShown = 50;
    const int MaxFriends = 100;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get($"lobby/{BackendEndpoints.PlayerPath}/random", Access.PlayerInPath, call => new { random = new { data = FindRandomOpponents(call) } });
        endpoints.Get($"lobby/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, call => new
        {
            all = new { data = FindNear(call, ReadDelta(call, "delta"), "abs(value - @own), owner").Skip(call.Fields.GetNumber("start", 0, 0, 1000)).Take(ReadLimit(call))
                .Select(player => Show(call.Db, player)) },
            friends = new { data = Friends.GetAll(call.Db, call.Player).Take(MaxFriends).Select(friend => ShowFriend(call.Db, friend)) },
        });
    }

    static int ReadLimit(Call call) => call.Fields.GetNumber("limit", 10, 1, MaxShown);

    /// <summary>
    /// A missing or empty field counts as 3; other text has to parse as an amount.
    /// </summary>
    static double ReadDelta(Call call, string field) => call.Fields[field] is { Length: > 0 } text ? Fields.ParseAmount(field, text) : 3;

    /// <summary>Random opponents: first those within 'delta' of the caller's score, then those within 'epsilon', then anybody.</summary>
    static IEnumerable<object> FindRandomOpponents(Call call)
    {
        var friends = call.Fields.GetFlag("exclude_friends") ? Friends.GetAll(call.Db, call.Player) : [];
        // SelectMany is lazy, so a wider search runs only while the list is still short: with a
        // limit of 10 and 4 players within 'delta', 'epsilon' is searched next. The ranges
        // overlap, hence Distinct.
        return new[] { ReadDelta(call, "delta"), ReadDelta(call, "epsilon"), double.MaxValue }.SelectMany(delta => FindNear(call, delta, "random()"))
            .Distinct().Except(friends).Take(ReadLimit(call)).Select(player => Show(call.Db, player));
    }

    static List<string> FindNear(Call call, double delta, string order)
    {
        // The field picks one of three fixed score names; other text, or none, means 'level'.
        var compare = call.Fields["compare"] is "rp" or "xp" ? call.Fields["compare"] : "level";
        var own = call.Db.One<double>("SELECT value FROM score WHERE owner = @Player AND name = @compare", new { call.Player, compare });
        return call.Db.All<string>($"""
            SELECT owner FROM score JOIN profile ON player = owner
            WHERE name = @compare AND owner <> @Player AND value BETWEEN @low AND @high ORDER BY {order} LIMIT 1000
            """, new { call.Player, compare, own, low = own - delta, high = own + delta });
    }

    static Dictionary<string, object> Show(Db db, string player)
    {
        var shown = PublicUser.ShowFlat(db, player);
        shown["is_bot"] = PublicUser.IsBot(db, player);
        return shown;
    }

    /// <summary>Shows a friend without their scores, since the game reads a friend's values as texts here.</summary>
    static Dictionary<string, object> ShowFriend(Db db, string friend)
    {
        var shown = PublicUser.ShowFlat(db, friend);
        shown.Remove("profile_scores");
        shown["status"] = "registered";
        shown["picture"] = new { data = new { url = PublicUser.Attributes(db, friend).GetValueOrDefault("picture_url", "") } };
        return shown;
    }
}
