namespace Brevix.Achievements;

/// <summary>A step towards an achievement. The game and the server agree on what requirement and reward mean.</summary>
public sealed record Goal(string? description, GoalRequirement requirement, Reward reward)
{
    internal static Goal Read(JsonMap data)
    {
        var requirements = data.Get<JsonMap>("requirements");
        return new(data.GetNullable<string>("description"),
            new(requirements.GetNullable<string>("operator"), requirements.GetNullable<string>("field"), requirements.GetNullable<string>("value")),
            new(data.GetNullable<JsonMap>("reward")));
    }
}
