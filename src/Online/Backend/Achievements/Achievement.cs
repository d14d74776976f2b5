/*
 * Adds the complete list of goals to the shared fields, which the base constructor reads first.
 */
namespace Brevix.Achievements;

/// <summary>Something that players can reach.</summary>
public sealed class Achievement : AchievementInfo
{
    public readonly List<Goal> goals;

    internal Achievement(JsonMap data) : base(data) => goals = data.GetList<JsonMap>("goals").ConvertAll(Goal.Read);
}
