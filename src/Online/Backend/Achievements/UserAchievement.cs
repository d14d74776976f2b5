/*
 * Joins the shared achievement fields with one user's progress, both read from the same JSON
 * entry.
 */
namespace Brevix.Achievements;

/// <summary>A user's progress with an achievement.</summary>
public sealed class UserAchievement : AchievementInfo
{
    public readonly BXUser owner;

    /// <summary>In percent.</summary>
    public readonly float completion_percentage;
    public readonly List<Goal> completed_goals;

    /// <summary>Null after the last goal.</summary>
    public readonly Goal? next_goal;

    internal UserAchievement(BXUser owner, JsonMap data) : base(data)
    {
        this.owner = owner;
        // The JSON may hold a whole number as a long or a fraction as a double, and both must be
        // accepted: 50 becomes 50f, 62.5 becomes 62.5f.
        completion_percentage = data["completion"] is long percentage ? percentage : (float)data.Get<double>("completion");
        // Goal.Read needs a map, so it is skipped when there is no next goal.
        next_goal = data.GetNullable<JsonMap>("next_goal") is { } next ? Goal.Read(next) : null;
        completed_goals = data.GetList<JsonMap>("completed_goals").ConvertAll(Goal.Read);
    }
}
