/*
 * Reads the fields common to Achievement and UserAchievement from a reply's JSON map; their
 * constructors run this one first, then read their own goals.
 */
namespace Brevix.Achievements;

/// What every reply tells of an achievement.
public abstract class AchievementInfo
{
    public readonly string? id, name, description;
    public readonly bool incremental, repeatable;
    public readonly int total_goals;

    private protected AchievementInfo(JsonMap data)
    {
        (id, name, description) = (data.GetOrNull<string>("id"), data.GetOrNull<string>("name"), data.GetOrNull<string>("descr"));
        (incremental, repeatable) = (data.Get<bool>("incremental"), data.Get<bool>("repeatable"));
        // Fetched as a long, then cast down to int.
        total_goals = (int)data.Get<long>("total_goals");
    }
}
