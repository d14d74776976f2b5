/*
 * Keeps the best score of each id for the current day, the current week and for ever, and shows
 * the top of these boards. A submitted score is written to open_score once for each period that
 * GetPeriods names. A request for boards reads the same names back, so only current periods can be
 * seen. Show then filters the rows by friends or country and numbers those that are left.
 * DeleteExpired clears out days and weeks that are long past.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Services;

/// <summary>Boards to which anybody can send any score: nothing proves whose it is. They are kept apart from all other boards.</summary>
static class UnverifiedLeaderboards
{
    const int MaxShown = 100;
    const int MaxPostsPerMinute = 30;
    const int RetentionDays = 30;

    sealed record Details(string? name = null, string? pic = null, string? lan = null);
    sealed record Score(string? id = null, string? gameId = null, string? point = null, string? countryCode = null, Details? userDetail = null);
    sealed record RequestBody(
        string? id = null, string? gameId = null, string? countryCode = null, int count = 10, int lbCategory = 0, int[]? lbType = null, string? friendList = null);
    sealed record Row(string Id, string Country, long Point, string Details);

    /// <summary>
    /// The index is the request's lbCategory, and Show tests for the same numbers.
    /// </summary>
    static readonly string[] categories = ["global", "friends", "country"];
    /// <summary>
    /// The index is a number from lbType and also a position in the result of GetPeriods, so both
    /// must keep the same order.
    /// </summary>
    static readonly string[] types = ["daily", "weekly", "lifetime"];

    public static void Map(PluginEndpoints endpoints, ServiceContext context)
    {
        endpoints.Post("boards/submitScoreHV", call =>
        {
            var score = Fields.ParseJson<Score>("score", endpoints.PluginCipher.Decrypt(call.Fields.Raw));
            endpoints.CheckGame(score?.gameId);
            // Missing details are stored as an empty Details, because Show needs a JSON object in
            // each row.
            var details = Reply.Json(score!.userDetail ?? new());
            // NumberStyles.None lets only digits through: "-5", "1.5" and " 7" are refused, and so
            // is a number above 2147483647. The length of the details is measured as they will be
            // stored.
            if (score.id is not { Length: > 0 and <= 100 } id || details.Length > 1000
                || !int.TryParse(score.point, NumberStyles.None, CultureInfo.InvariantCulture, out var point))
                return """{"status":"error"}""";

            call.LimitRate("boards " + call.Address, MaxPostsPerMinute);
            // A lower score leaves the points alone but still replaces country and details: 300
            // after 500 keeps 500, with the newly sent name.
            foreach (var period in GetPeriods(call.Context))
                call.Db.Execute("""
                    INSERT INTO open_score (period, game, id, country, point, details) VALUES (@period, @gameId, @id, @country, @point, @details)
                    ON CONFLICT (period, game, id) DO UPDATE SET country = @country, details = @details,
                        point = CASE WHEN open_score.point < @point THEN @point ELSE open_score.point END
                    """, new { period, score.gameId, id, country = ToCountryCode(score.countryCode), point, details });

            return """{"status":"ok"}""";
        });
        endpoints.PostReadOnly("boards/getLeaderboard", call =>
        {
            var request = call.Body<RequestBody>();
            endpoints.CheckGame(request?.gameId);
            var periods = GetPeriods(call.Context);
            // Numbers out of range go to the nearest category: 7 becomes 2, the country board.
            var category = Math.Clamp(request!.lbCategory, 0, 2);
            // Without lbType only the lifetime board is sent. Unknown types are dropped, and
            // Distinct is needed because ToDictionary throws on a repeated key: [2, 2, 5] gives
            // just "lifetime".
            var boards = (request.lbType ?? [2]).Where(type => type is >= 0 and <= 2).Distinct()
                .ToDictionary(type => types[type], type => Show(call, request, category, periods[type]));
            return ToAsciiJson(new Dictionary<string, object> { [categories[category]] = boards });
        });
    }

    static string ToCountryCode(string? country) => country is { Length: <= 3 } ? country : "";

    /// <summary>The periods for which a score counts now: its day, its week, and ever.</summary>
    static string[] GetPeriods(ServiceContext context)
    {
        var now = context.Time.GetUtcNow().UtcDateTime;
        // The week goes with its ISO year, which can differ from the calendar's: 1 January 2027
        // belongs to 2026-W53. "ever" sorts behind all names that begin with a digit, so
        // DeleteExpired doesn't reach it.
        return [$"{now:yyyy-MM-dd}", $"{ISOWeek.GetYear(now)}-W{ISOWeek.GetWeekOfYear(now)}", "ever"];
    }

    /// <summary>Deletes scores of past periods. Weeks have names such as "2026-W53", so as texts they are past only in the next year.</summary>
    public static bool DeleteExpired(Db db, long now) => db.DeleteBatch("open_score", "period, game, id", "period < @before",
        new { before = $"{DateTimeOffset.FromUnixTimeSeconds(now).AddDays(-RetentionDays):yyyy-MM-dd}" });

    /// <summary>A board's first rows. The ids of other players are secrets, so they are sent as digests.</summary>
    static List<object> Show(Call call, RequestBody request, int category, string period)
    {
        // The player's own id is added so that they see themselves among their friends.
        var friends = (request.friendList ?? "").Split(',').Append(request.id).ToHashSet();
        // The filter runs after the query, so a friend or compatriot below the period's best 10000
        // rows isn't found. Ranks are counted after it: a player who is 40th in the world can be
        // first in the country board.
        return [.. call.Db.Each<Row>("SELECT id, country, point, details FROM open_score WHERE period = @period AND game = @gameId ORDER BY point DESC, id LIMIT 10000",
                new { period, request.gameId })
            .Where(row => category == 0 || (category == 1 ? friends.Contains(row.Id) : row.Country == request.countryCode))
            .Take(Math.Clamp(request.count, 1, MaxShown)).Select((row, i) =>
            {
                var details = JsonNode.Parse(row.Details)!.AsObject();
                details["countryCode"] = row.Country;
                return new
                {
                    id = row.Id == request.id ? row.Id : Secret.Digest(row.Id)[..16], gameid = request.gameId, countryCode = row.Country,
                    rank = i + 1, point = row.Point, userDetail = details,
                };
            })];
    }

    /// <summary>JSON with all letters beyond ASCII escaped, since these replies have one byte a letter.</summary>
    static string ToAsciiJson(object reply) => JsonSerializer.Serialize(reply);
}
