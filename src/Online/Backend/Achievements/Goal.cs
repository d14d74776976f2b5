namespace Brevix.Achievements;

/// <summary>A step towards an achievement. The game and the server agree on what requirement and reward mean.</summary>
public sealed record Goal(string? description, GoalRequirement requirement, Reward reward)
{
    internal static Goal Read(JsonMap data)
    {
        var requirements = data.Get<JsonMap>("requirements");
        return new(data.GetOrNull<string>("description"),
            new(requirements.GetOrNull<string>("operator"), requirements.GetOrNull<string>("field"), requirements.GetOrNull<string>("value")),
            new(data.GetOrNull<JsonMap>("reward")));
    }
}
