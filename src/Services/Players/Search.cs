namespace Services;

/// <summary>Finds players by what they show of themselves, and by their exact e-mail address.</summary>
static class Search
{
    const int MaxShown = 50;
    const int MaxCandidates = 1000;

    /// <summary>With this many matches, going through the players in their order finds the first ones sooner than sorting all matches.</summary>
    const int CommonCount = 10_000;

    /// <summary>Attributes that lead to a player only by their exact value, and show only in the results of such a search.</summary>
    static readonly string[] identities = ["email", "fbid"];

    public static void Map(BackendEndpoints endpoints) => endpoints.PostReadOnly("profile/search", Access.Player, call =>
    {
        var conditions = Condition.ParseAll(call);
        if (conditions.Count == 0)
            throw Refusal.BadRequest("A search needs at least one field 'query', such as 'level>=10'.");

        var found = FindCandidates(call, conditions[0]).Where(player => conditions.All(condition => MeetsCondition(call, player, condition))).Take(MaxShown).ToList();
        return new { count = found.Count, profiles = found.Select(player => Show(call, player, conditions)) };
    });

    /// <summary>Players for whom the first condition may hold.</summary>
    static List<string> FindCandidates(Call call, Condition condition)
    {
        if (identities.Contains(condition.Key) || condition is { Key: "username", Operator: "=" })
            return Players.Find(call.Db, condition.Key, condition.Value) is { } player && condition.Operator == "=" ? [player] : [];

        var valueFilter = condition.Operator == "=" ? "AND substr(value, 1, 100) = substr(@Value, 1, 100)" : "";
        var values = new { condition.Key, condition.Value, MaxCandidates, CommonCount };
        var isCommon = CommonCount == call.Db.One<long>($"""
            SELECT count(*) FROM (
                SELECT owner FROM attribute WHERE name = @Key {valueFilter} UNION ALL SELECT owner FROM score WHERE name = @Key LIMIT @CommonCount) AS found
            """, values);
        return call.Db.All<string>(isCommon
            ? $"""
              SELECT player FROM profile WHERE EXISTS (SELECT name FROM attribute WHERE owner = player AND name = @Key {valueFilter})
              OR EXISTS (SELECT name FROM score WHERE owner = player AND name = @Key) ORDER BY player LIMIT @MaxCandidates
              """
            : $"""
              SELECT player FROM profile JOIN attribute ON owner = player WHERE name = @Key {valueFilter}
              UNION SELECT player FROM profile JOIN score ON owner = player WHERE name = @Key ORDER BY player LIMIT @MaxCandidates
              """, values);
    }

    static bool MeetsCondition(Call call, string player, Condition condition) => identities.Contains(condition.Key)
        ? condition.Operator == "=" && Players.Find(call.Db, condition.Key, condition.Value) == player
        : condition.IsMetBy(GetShownValue(call.Db, player, condition.Key));

    /// <summary>An attribute that others may see, or else a score.</summary>
    static string? GetShownValue(Db db, string player, string key)
    {
        if (PublicUser.IsShown(key) && Profiles.Attribute(db, player, key) is { } attribute)
            return attribute;

        return Scores.GetAll(db, player).TryGetValue(key, out var score) ? Reply.Json(score) : null;
    }

    static object Show(Call call, string player, List<Condition> conditions)
    {
        var attributes = PublicUser.Attributes(call.Db, player);
        foreach (var condition in conditions.Where(condition => identities.Contains(condition.Key)))
            attributes[condition.Key] = condition.Value;

        return new { is_bot = PublicUser.IsBot(call.Db, player), attribs = attributes, profile_scores = Scores.GetAll(call.Db, player) };
    }
}
