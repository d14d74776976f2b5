namespace Kestrova;

/// <summary>What the screen tells of the rules.</summary>
public sealed partial class MissionManagerScript
{
    WinRule? PrimaryRule => m_WinRules.ElementAtOrDefault(primaryRuleIndex);

    bool IsCountdown => Currentmissiondata?.displayStatsType == DisplayStatsType.Countdown;

    /// <summary>The text for a line among the objectives.</summary>
    public string GetProgressText(int index)
    {
        var rule = m_StatsDisplayList[index].m_ObjectiveRule;
        return rule.m_DisplayType switch
        {
            DisplayStatsType.None => "",
            DisplayStatsType.Countdown => FormatTimeLeft(rule),
            _ => rule is LossRule loss ? GetLooseConditionText(loss) : GetWinConditionText(rule as WinRule),
        };
    }

    string FormatTimeLeft(Rule rule)
    {
        var secondsLeft = Math.Max(0, (int)MathF.Round(rule.m_Threshold - (hasStarted ? MissionTime : 0)));
        return $"{secondsLeft / 60:00}:{secondsLeft % 60:00}";
    }

    public string GetWinConditionText(WinRule? rule)
    {
        if (rule is null || Measure(rule) is not { } count)
            return "";

        return rule.m_Condition switch
        {
            WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining => $"{count}",
            WinCondition.EnemiesKilled or WinCondition.RaidersKilled => $"{Math.Min(count, rule.m_Threshold)} / {rule.m_Threshold}",
            _ => $"{count} / {rule.m_Threshold}",
        };
    }

    public string GetLooseConditionText(LossRule rule)
    {
        if (Measure(rule) is not { } count)
            return "";

        return CountsRemainingUnits(rule) ? $"{count}" : $"{count} / {rule.m_Threshold}";
    }

    /// <summary>Nothing in the game uses this.</summary>
    public string GetMissionProgressAsString() =>
        IsCountdown && PrimaryRule is { } rule ? FormatTimeLeft(rule) : GetWinConditionText(PrimaryRule);

    /// <summary>Nothing in the game uses this. A fraction, despite the name.</summary>
    public float GetMissionProgressAsPercent() =>
        IsCountdown && PrimaryRule is { } rule ? Math.Max(0, MissionTime / rule.m_Threshold) : GetWinConditionFactor(PrimaryRule);

    /// <summary>A fraction; -1 for rules that have no measure on the way.</summary>
    public float GetWinConditionFactor(WinRule? rule) => rule switch
    {
        null => 1,
        { m_Threshold: > 1, m_Condition: not (WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining
            or WinCondition.EnemyKilledAtPoint) } when Measure(rule) is { } count => count / rule.m_Threshold,
        _ => -1,
    };

    /// <summary>Kills or points that are still missing. 0 for a clock, -1 for all other rules.</summary>
    public int GetMissionRemainingProgress()
    {
        if (IsCountdown)
            return 0;

        return PrimaryRule is { m_Condition: WinCondition.EnemiesKilled or WinCondition.RaidersKilled or WinCondition.MissionScore
            or WinCondition.MissionScoreCombo or WinCondition.MissionScoreComboKills } rule
            ? (int)(rule.m_Threshold - Measure(rule)!.Value)
            : -1;
    }

    public StatsKey GetWinConditionStat(WinRule? rule) => StatsKey.Parse(rule?.m_Condition switch
    {
        WinCondition.EnemiesKilled or WinCondition.RaidersKilled => "EnemiesKilled",
        WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining => "EnemiesRemaining",
        WinCondition.AlliesAtPoint or WinCondition.ResourcesGathered or WinCondition.MissionScore
            or WinCondition.MissionScoreCombo or WinCondition.MissionScoreComboKills => $"{rule.m_Condition}",
        _ => "MissionDuration",
    });

    public override float NextWinRuleProgress => GetWinConditionFactor(GetWinConditionActive());
    public override StatsKey NextWinRuleStat => GetWinConditionStat(GetWinConditionActive());
    public override string NextWinRuleText => GetWinConditionText(GetWinConditionActive());

    public string GetPrimaryObjectiveTextID() => PrimaryRule?.m_DisplayString ?? "";

    /// <summary>Why the mission was lost; empty when nothing was written about it.</summary>
    public string GetMissionFailMessgeKey(MissionState end) => end switch
    {
        MissionState.Failed_TimeExpired =>
            Array.Find(m_LossRules, rule => rule.m_Condition == LossCondition.TimeExpired)?.m_MessageKey.Trim() ?? "",
        MissionState.Failed_VanDestroyed => GetMissionStateLocalizationKey(end),
        MissionState.Failed_AlliesKilled or MissionState.Failed_AlliesDefeated or MissionState.Failed_EnemyAtPoint
            or MissionState.Failed_BuildingsDestroyed => _LoseRule?.m_MessageKey.Trim() ?? "",
        _ => "",
    };

    public string GetKeyIfmissionIsFailForNotCollectingResource() => Array.Find(m_WinRules, rule =>
        rule.m_Condition == WinCondition.ResourcesGathered && Measure(rule) < rule.m_Threshold)?.m_MessageKey ?? "";
}
