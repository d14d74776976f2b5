/*
 * Keeps named numbers for an owner, who may be a player or a group. Set takes many from a request
 * and passes each change on to the boards, and for the caller's own scores to the achievements.
 * Add changes one score and tells neither.
 */
namespace Services;

/// <summary>What players and groups have reached, by name.</summary>
static class Scores
{
    const int MaxScores = 100;
    const int MaxNameLength = 50;
    const int MaxTotalBytes = 4 * 1024;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get($"scores/profile/{BackendEndpoints.PlayerPath}", Access.Player, call =>
            new { profile_scores = GetAll(call.Db, Players.Find(call.Db, call["idKind"], call["id"]) ?? throw Refusal.NoProfile()) });
        endpoints.Post($"scores/profile/{BackendEndpoints.PlayerPath}/set", Access.PlayerInPath, call =>
        {
            Set(call, call.Player);
            return new { profile_scores = GetAll(call.Db, call.Player) };
        });
    }

    public static Dictionary<string, double> GetAll(Db db, string owner) =>
        db.All<(string Name, double Value)>("SELECT name, value FROM score WHERE owner = @owner ORDER BY name", new { owner })
            .ToDictionary(score => score.Name, score => score.Value);

    /// <summary>Changes a score of the caller that the services count themselves.</summary>
    public static void Add(Call call, string name, double change) => call.Db.Execute("""
        INSERT INTO score (owner, name, value) VALUES (@Player, @name, @change) ON CONFLICT (owner, name) DO UPDATE SET value = score.value + @change
        """, new { call.Player, name, change });

    /// <summary>Writes the scores that the fields name. A value with a sign is added to the score, a value without replaces it.</summary>
    public static void Set(Call call, string owner)
    {
        // These two fields may come with the request but aren't scores.
        var changes = call.Fields.All.Where(field => field.Name is not ("secret_key" or "league_id")).ToList();
        if (changes.Count > MaxScores)
            throw TooMany();

        foreach (var (name, text) in changes)
        {
            if (name.Length is 0 or > MaxNameLength)
                throw Refusal.BadRequest($"A score's name must have 1 to {MaxNameLength} characters.");

            var value = Fields.ParseAmount(name, text);
            // With 10 stored, '+5' gives 15, '-3' gives 7 and '5' gives 5. A minus is thus always
            // a change, not a negative score.
            var isChange = text.StartsWith('+') || text.StartsWith('-');
            var before = call.Db.One<double>("SELECT value FROM score WHERE owner = @owner AND name = @name", new { owner, name });
            var after = isChange ? before + value : value;
            // With 10 stored, '+5' stays at 10, while '-3' still lowers it to 7.
            if (name == BoardEntries.SeasonScoreName && owner == call.Player)
                after = Math.Min(after, before);   // the game asks for a rise that 'BoardEntries.CountFlight' has counted already

            call.Db.Execute("""
                INSERT INTO score (owner, name, value) VALUES (@owner, @name, @after) ON CONFLICT (owner, name) DO UPDATE SET value = @after
                """, new { owner, name, after });
            // Boards get the difference, not the new score: a step from 10 to 15 passes 5.
            BoardEntries.AddToBoards(call, owner, name, after - before);
            if (owner == call.Player)
                Achievements.NotifyReachedGoals(call, name, before, after);
        }

        // Checked again after writing, because stored scores that weren't sent count towards both
        // limits.
        var all = GetAll(call.Db, owner);
        if (all.Count > MaxScores || Reply.Size(all) > MaxTotalBytes)
            throw TooMany();
    }

    static Refusal TooMany() => Refusal.Limit($"There can be at most {MaxScores} scores, of {MaxTotalBytes} bytes together.");
}
