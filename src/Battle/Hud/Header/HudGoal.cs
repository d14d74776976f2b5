using SkiaSharp;

namespace Kestrova;

/// <summary>Something that wins the mission, or with <paramref name="LosesMission"/> loses it, as the HUD shows it. Goals of matches have a text, all others its key.</summary>
public sealed record HudGoal(string TextOrKey, bool LosesMission = false)
{
    /// <summary>Says in words how far the goal is; empty if that isn't shown.</summary>
    public Func<string> GetProgressText { get; init; } = () => "";

    /// <summary>Tells how far the goal is, from 0 to 1; -1 if that can't be measured, and the goal has no bar.</summary>
    public Func<float> GetCompletedFraction { get; init; } = () => -1;

    /// <summary>Steps into which the goal's bar is divided; 0 for none.</summary>
    public int Steps { get; init; }

    /// <summary>The goal's progress is the time that is left.</summary>
    public bool IsTimed { get; init; }

    public string Icon => LosesMission ? "warning" : "objective";
    public SKColor Colour => LosesMission ? Look.Bad : Look.Amber;

    /// <summary>Lists the mission's objective and its rules. The objective comes first, unless a rule says the same.</summary>
    public static List<HudGoal> GetMissionGoals()
    {
        if (PersistentDataManager.IsMatch)
            return [.. PVP_ChallengesManager.Self.missionChallengeList.Select(FromChallenge)];

        var goals = GetRuleGoals();
        if (GetObjectiveGoal() is { } objective && !goals.Exists(goal => goal.TextOrKey == objective.TextOrKey))
            goals.Insert(0, objective);

        return goals.Count > 0 ? goals : [new("Label_NotAvailable")];
    }

    /// <summary>Lists the mission's rules. Those that lose it are left out while the player can't lose.</summary>
    public static List<HudGoal> GetRuleGoals() => MissionManagerScript.Instance is { } mission
        ? [.. mission.m_StatsDisplayList.Select((line, i) => FromLine(mission, line, i)).Where(goal => !goal.LosesMission || mission.CanLose)]
        : [];

    static HudGoal FromChallenge(PVP_ChallengesData challenge) => new(challenge.GoalText)
    {
        GetProgressText = () => challenge.ChallengeAnalyst?.GetAnalystProgressAsString() ?? "",
    };

    static HudGoal? GetObjectiveGoal()
    {
        var trackers = MissionObjectiveManager.Self.GetActiveAnalysts($"{PersistentDataManager.GetCurrentMission()}");
        if (trackers?.FirstOrDefault() is not { } tracker || StaticDataFinder.GetAchievementFromPK(tracker.m_AchievementPK) is not { } record)
            return null;

        return new(record.name)
        {
            GetProgressText = () => tracker.DisplayStats() ? tracker.GetAnalystProgressAsString() : "",
            GetCompletedFraction = () => tracker.DisplayStats() ? tracker.GetAnalystProgressAsPercent() : -1,
        };
    }

    static HudGoal FromLine(MissionManagerScript mission, StructDisplayObjective line, int index)
    {
        var rule = line.m_ObjectiveRule;
        var goal = new HudGoal(rule.m_DisplayString, LosesMission: !line.isThisWinRule) { GetProgressText = () => mission.GetProgressText(index) };
        return (rule, rule.m_DisplayType) switch
        {
            (WinRule { m_Condition: WinCondition.AlliesRescued, m_Threshold: > 0 }, DisplayStatsType.Stats) => goal with
            {
                GetProgressText = () => FormatArrivals("AlliesAtPoint", rule), Steps = (int)rule.m_Threshold,
                GetCompletedFraction = () => StatManagerScript.GetStat("AlliesAtPoint") / rule.m_Threshold,
            },
            (LossRule { m_Condition: LossCondition.EnemyAtPoint }, DisplayStatsType.Stats) =>
                goal with { GetProgressText = () => FormatArrivals("EnemiesAtPoint", rule) },
            (WinRule win, DisplayStatsType.Stats) =>
                goal with { GetCompletedFraction = () => mission.GetWinConditionFactor(win), Steps = (int)rule.m_Threshold },
            (WinRule { m_Threshold: > 0 }, DisplayStatsType.Countdown) =>
                goal with { GetCompletedFraction = () => Math.Clamp(MissionManagerScript.MissionTime / rule.m_Threshold, 0, 1), IsTimed = true },
            _ => goal with { IsTimed = rule.m_DisplayType == DisplayStatsType.Countdown },
        };
    }

    /// <summary>Formats the count for rules about reaching a place, which have no text of their own. The last units may come together, so the count is limited.</summary>
    static string FormatArrivals(string statistic, Rule rule) =>
        $"{Math.Min(StatManagerScript.GetStat(statistic), rule.m_Threshold)} / {rule.m_Threshold}";
}
