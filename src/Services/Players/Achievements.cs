/*
 * Shows achievements and how far a player has come with them, and tells players when they reach a
 * goal. Nothing here stores what has been reached: progress is worked out from the player's
 * current scores at each request. NotifyReachedGoals instead compares a score before and after a
 * change, so its caller has to pass both values.
 */
namespace Services;

/// <summary>Goals that players reach by their scores, from data/services/achievements.json.</summary>
static class Achievements
{
    public sealed record Goal(string description, Requirement requirements);
    public sealed record Requirement(string field, double value);
    /// <summary>
    /// The goals must not be empty and should rise in file order: ShowProgress takes the last as
    /// the whole achievement and the first unreached one as next.
    /// </summary>
    public sealed record Achievement(string id, string name, string descr, Goal[] goals);

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get("achievements", Access.Player, call => new { achievements = call.Context.Data.Achievements.Select(ShowWithGoals) });
        endpoints.Get($"achievements/user/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, call =>
        {
            var scores = Scores.GetAll(call.Db, call.Player);
            return new { achievements = call.Context.Data.Achievements.Select(achievement => ShowProgress(achievement, scores)) };
        });
    }

    static Dictionary<string, object> Describe(Achievement achievement) => new()
    {
        ["id"] = achievement.id,
        ["name"] = achievement.name,
        ["descr"] = achievement.descr,
        ["incremental"] = achievement.goals.Length > 1,
        ["repeatable"] = false,
        ["total_goals"] = achievement.goals.Length,
    };

    static Dictionary<string, object> ShowWithGoals(Achievement achievement)
    {
        var shown = Describe(achievement);
        shown["goals"] = achievement.goals.Select(Show);
        return shown;
    }

    static object Show(Goal goal) => new
    {
        goal.description,
        reward = new { },
        requirements = new { @operator = ">=", goal.requirements.field, value = $"{goal.requirements.value}" },
    };

    static Dictionary<string, object> ShowProgress(Achievement achievement, Dictionary<string, double> scores)
    {
        var shown = Describe(achievement);
        var reached = achievement.goals.Where(goal => IsReached(goal, scores)).ToList();
        var next = achievement.goals.FirstOrDefault(goal => !IsReached(goal, scores));
        var last = achievement.goals[^1].requirements;
        // Percent of the way to the last goal, whatever the goals before it: a score of 30 with a
        // last goal of 200 gives 15. The clamp holds scores beyond the goal at 100 and negative
        // ones at 0.
        shown["completion"] = Math.Clamp(scores.GetValueOrDefault(last.field) / last.value * 100, 0, 100);
        shown["next_goal"] = next == null ? Reply.Null : Show(next);
        shown["completed_goals"] = reached.Select(Show);
        return shown;
    }

    /// <summary>
    /// A score that the player doesn't have yet counts as 0.
    /// </summary>
    static bool IsReached(Goal goal, Dictionary<string, double> scores) => scores.GetValueOrDefault(goal.requirements.field) >= goal.requirements.value;

    /// <summary>Sends the player a message about the goals that a change of their score has reached.</summary>
    public static void NotifyReachedGoals(Call call, string score, double before, double after)
    {
        // Picks only goals that this change has crossed. From 90 to 210, goals of 100 and 200 are
        // reported together and 300 isn't; a later rise from 210 to 250 reports none. A score that
        // falls below a goal and passes it again is reported again.
        var reached = (from achievement in call.Context.Data.Achievements
                       from goal in achievement.goals
                       where goal.requirements.field == score && before < goal.requirements.value && after >= goal.requirements.value
                       select new
                       {
                           achievement_id = achievement.id, goal.description, reward = new { },
                           requirements = new { @operator = ">=", field = score, value = $"{goal.requirements.value}" },
                       })
            .ToList();
        // Most changes cross no goal, and then no message is sent.
        if (reached.Count > 0)
            Mailbox.SendText(call, call.Player, Reply.Json(new { msg = "achievements_completed", @event = new { @event = new { goals = reached } } }));
    }
}
