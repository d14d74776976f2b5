namespace Services;

/// What players and groups have reached, by name.
static class Scores
{
    const int Most = 100;

    public static void Map(BackendWire to)
    {
        to.Get($"scores/profile/{BackendWire.User}", Who.Player, call =>
            new { profile_scores = Of(call.Db, Players.Find(call.Db, call["mode"], call["id"]) ?? throw Refusal.NoProfile()) });
        to.Post($"scores/profile/{BackendWire.User}/set", Who.Owner, call =>
        {
            Set(call, call.Player);
            return new { profile_scores = Of(call.Db, call.Player) };
        });
    }

    public static Dictionary<string, double> Of(Db db, string owner) =>
        db.All<(string Name, double Value)>("SELECT name, value FROM score WHERE owner = @owner ORDER BY name", new { owner })
            .ToDictionary(score => score.Name, score => score.Value);

    /// A value with a sign changes what is there; one without takes its place.
    static void Set(Call call, string owner)
    {
        foreach (var (name, text) in call.Fields.All.Where(field => field.Name is not ("secret_key" or "league_id")))
        {
            if (name.Length is 0 or > 50)
                throw Refusal.BadRequest("There is no such score.");
            var (value, isChange) = (Fields.Amount(name, text), text.StartsWith('+') || text.StartsWith('-'));
            call.Db.Do($"""
                INSERT INTO score (owner, name, value) VALUES (@owner, @name, @value)
                ON CONFLICT (owner, name) DO UPDATE SET value = {(isChange ? "score.value + @value" : "@value")}
                """, new { owner, name, value });
        }
        if (call.Db.One<long>("SELECT count(*) FROM score WHERE owner = @owner", new { owner }) > Most)
            throw Refusal.Limit("There are too many scores.");
    }
}
