/*
 * Reads the fields that Achievement and UserAchievement share from one JSON entry. This happens
 * once, in the constructor, before the derived constructors add their own fields.
 */
namespace Brevix.Achievements;

/// <summary>What every reply tells of an achievement.</summary>
public abstract class AchievementInfo
{
    public readonly string? id;
    public readonly string? name;
    public readonly string? description;
    public readonly bool incremental;
    public readonly bool repeatable;
    public readonly int total_goals;

    private protected AchievementInfo(JsonMap data)
    {
        id = data.GetNullable<string>("id");
        name = data.GetNullable<string>("name");
        description = data.GetNullable<string>("descr");
        incremental = data.Get<bool>("incremental");
        repeatable = data.Get<bool>("repeatable");
        // The number is read from the JSON as a long, so it has to be narrowed to fit the int
        // field.
        total_goals = (int)data.Get<long>("total_goals");
    }
}
