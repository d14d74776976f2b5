namespace Services;

/// Finds players by what they show of themselves. Who knows somebody's address exactly finds him by that, too.
static class Search
{
    const int MostShown = 50, MostLookedAt = 1000;

    /// Found by their exact value only, and shown to whoever has named it.
    static readonly string[] identities = ["email", "fbid"];

    public static void Map(BackendWire to) => to.Read("profile/search", Who.Player, call =>
    {
        var conditions = Condition.All(call);
        if (conditions.Count == 0)
            throw Refusal.BadRequest("Whom?");
        var found = First(call, conditions[0]).Where(player => conditions.All(condition => Holds(call, player, condition))).Take(MostShown).ToList();
        return new { count = found.Count, profiles = found.Select(player => Show(call, player, conditions)) };
    });

    /// Those for whom the first condition may hold.
    static List<string> First(Call call, Condition condition)
    {
        if (identities.Contains(condition.Key) || condition is { Key: "username", Operator: "=" })
            return Players.Find(call.Db, condition.Key, condition.Value) is { } player && condition.Operator == "=" ? [player] : [];
        return call.Db.All<string>(condition.Operator == "="
            ? """
              SELECT player FROM profile JOIN attribute ON owner = player WHERE name = @Key AND substr(value, 1, 100) = substr(@Value, 1, 100)
              UNION SELECT player FROM profile JOIN score ON owner = player WHERE name = @Key LIMIT @MostLookedAt
              """
            : """
              SELECT player FROM profile JOIN attribute ON owner = player WHERE name = @Key
              UNION SELECT player FROM profile JOIN score ON owner = player WHERE name = @Key LIMIT @MostLookedAt
              """, new { condition.Key, condition.Value, MostLookedAt });
    }

    static bool Holds(Call call, string player, Condition condition) => identities.Contains(condition.Key)
        ? condition.Operator == "=" && Players.Find(call.Db, condition.Key, condition.Value) == player
        : condition.Holds(PublicUser.Attributes(call.Db, player).GetValueOrDefault(condition.Key)
            ?? (Scores.Of(call.Db, player).TryGetValue(condition.Key, out var score) ? Reply.Json(score) : null));

    static object Show(Call call, string player, List<Condition> conditions)
    {
        var attributes = PublicUser.Attributes(call.Db, player);
        foreach (var condition in conditions.Where(condition => identities.Contains(condition.Key)))
            attributes[condition.Key] = condition.Value;
        return new { is_bot = PublicUser.IsBot(call.Db, player), attribs = attributes, profile_scores = Scores.Of(call.Db, player) };
    }
}
