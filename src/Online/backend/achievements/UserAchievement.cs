/*
 * Joins the shared achievement fields with one user's progress, all read from a single JSON map
 * when the object is built.
 */
namespace Brevix.Achievements;

/// A user's progress with an achievement.
public sealed class UserAchievement : AchievementInfo
{
    public readonly BXUser owner;

    /// In percent.
    public readonly float completion_percentage;
    public readonly List<Goal> completed_goals;

    /// Null after the last goal.
    public readonly Goal? next_goal;

    internal UserAchievement(BXUser owner, JsonMap data) : base(data)
    {
        this.owner = owner;
        // A whole number such as 50 is matched as a long; 62.5 isn't, and is read as a double.
        completion_percentage = data["completion"] is long whole ? whole : (float)data.Get<double>("completion");
        next_goal = data.GetOrNull<JsonMap>("next_goal") is { } next ? Goal.Read(next) : null;
        completed_goals = data.All<JsonMap>("completed_goals").ConvertAll(Goal.Read);
    }
}
