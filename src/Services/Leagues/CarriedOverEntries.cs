using System.Text.Json;

namespace Services;

/// <summary>
/// A player who goes on as another one keeps their places in the leagues that still run. The request proves both logins. Of two entries
/// the better one stays, so that nothing is won by asking again. Prizes of leagues that are over are part of the player's progress.
/// </summary>
static class CarriedOverEntries
{
    /// <summary>Attributes in which the game keeps the joined leagues, and what their events have saved. Both go by the league's id, which is also its type.</summary>
    static readonly string[] leagueAttributes = ["existingLeagues", "existingEventsData"];

    public static void Map(GameEndpoints endpoints) => endpoints.Post("user/take_along/", call =>
    {
        if (SessionKeys.Owner(call.Db, call.Fields["former_skey"] ?? "") is not { } former || former == call.Player)
            return null;   // an unknown player has no places

        var running = call.Context.Data.Calendar.GetRunning(call.Context.Time.GetUtcNow()).ToList();
        foreach (var board in running.SelectMany(league => league.Boards))
            Move(call.Db, new { board.Id, call.Player, former });

        foreach (var attribute in leagueAttributes)
            MergeLeagues(call, former, attribute, running);

        return null;
    });

    static void Move(Db db, object values)
    {
        db.Execute("""
            INSERT INTO entry (board, owner, score, reached) SELECT board, @Player, score, reached FROM entry WHERE board = @Id AND owner = @former
            ON CONFLICT (board, owner) DO UPDATE SET score = excluded.score, reached = excluded.reached WHERE excluded.score > entry.score
            """, values);
        db.Execute("""
            INSERT INTO flown (board, owner, game, points, until) SELECT board, @Player, game, points, until FROM flown WHERE board = @Id AND owner = @former
            ON CONFLICT (board, owner, game) DO UPDATE SET points = excluded.points WHERE excluded.points > flown.points
            """, values);
        var clientIdCount = db.One<long>("SELECT count(*) FROM flown WHERE board = @Id AND owner = @Player", values);
        if (clientIdCount > BoardEntries.MaxClientIdsPerEvent)
            throw GameEndpoints.CreateRefusal($"A player can use at most {BoardEntries.MaxClientIdsPerEvent} games in one event.");   // each guest may bring some, at no cost

        foreach (var table in new[] { "entry", "flown" })
            db.Execute($"DELETE FROM {table} WHERE board = @Id AND owner = @former", values);
    }

    static void MergeLeagues(Call call, string former, string attribute, List<League> running)
    {
        var ownLeagues = Read(call.Db, call.Player, attribute);
        var formerLeagues = Read(call.Db, former, attribute);
        foreach (var league in running.Where(league => formerLeagues.ContainsKey(league.Id)))
            ownLeagues.TryAdd(league.Id, formerLeagues[league.Id]);

        Profiles.Write(call.Db, call.Player, new() { [attribute] = JsonSerializer.Serialize(ownLeagues) });
    }

    static Dictionary<string, JsonElement> Read(Db db, string player, string attribute)
    {
        var text = Profiles.Attributes(db, player).GetValueOrDefault(attribute, "");
        return Fields.IsJsonObjectOrNull(text) ? JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? [] : [];
    }
}
