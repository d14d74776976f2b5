namespace Brevix.Achievements;

/// Something that players can reach.
public sealed class Achievement : AchievementInfo
{
    public readonly List<Goal> goals;

    internal Achievement(JsonMap data) : base(data) => goals = data.All<JsonMap>("goals").ConvertAll(Goal.Read);
}
