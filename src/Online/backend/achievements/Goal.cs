namespace Brevix.Achievements;

/// <summary>A step towards an achievement. The game and the server agree on what requirement and reward mean.</summary>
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
