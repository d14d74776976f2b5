namespace Brevix.Achievements;

/// A step towards an achievement. What it takes and what it brings is between the game and the server.
public sealed record Goal(string? description, GoalRequirement requirement, Reward reward)
{
    internal static Goal Read(JsonMap data)
    {
        var needs = data.Get<JsonMap>("requirements");
        return new(data.GetOrNull<string>("description"),
            new(needs.GetOrNull<string>("operator"), needs.GetOrNull<string>("field"), needs.GetOrNull<string>("value")),
            new(data.GetOrNull<JsonMap>("reward")));
    }
}
