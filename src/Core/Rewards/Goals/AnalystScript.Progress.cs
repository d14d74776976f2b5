namespace Kestrova;

/// <summary>The progress as screens show it.</summary>
public sealed partial class AnalystScript
{
    const float noteableAmounts = 0.25f;

    /// <summary>The number of the next quarter (1 to 4) that is announced.</summary>
    int m_NotableCount = 1;

    EventConditionScript PrimaryCondition => m_Conditions[primaryEventCondition];

    static PlayedMission? Mission => PlayedMission.Running;

    /// <summary>Whether screens are to show the progress.</summary>
    public bool DisplayStats() => m_Conditions.Count > 0 && m_DisplayStats;

    /// <summary>Whether the progress is shown as a bare number, without a bar.</summary>
    public bool HideProgressBar() => m_Conditions.Count > 0 && m_DisplayProgress;

    /// <summary>
    /// Seconds that have passed on the countdown: since the challenge began if it has a clock of its own, else since the mission began.
    /// </summary>
    float CountdownElapsed => m_DisplayElapsedCountDown ? ElapsedTime : PlayedMission.MissionTimeElapsed;

    /// <summary>Whether the challenge's own clock hasn't started yet.</summary>
    bool IsCountdownWaiting => m_DisplayElapsedCountDown && !m_Active;

    /// <summary>What counts towards the target now: with a time limit, only what is recent enough.</summary>
    int Count => IsTimeConstrained() ? PrimaryCondition.GetTargetCountBasedOnTime() : PrimaryCondition.m_count;

    static float GetFraction(EventConditionScript condition, float value)
    {
        if (condition.m_target != 0)
            return value / condition.m_target;

        return condition.IsComplete ? 1 : 0;
    }

    /// <summary>The progress as a fraction, despite the name: the mean of all conditions.</summary>
    public float GetActualProgressAsPercent() =>
        m_Conditions.Select(condition => GetFraction(condition, condition.m_count)).DefaultIfEmpty().Average();

    /// <summary>The progress as a fraction, despite the name; -1 when there is nothing to measure.</summary>
    public float GetAnalystProgressAsPercent()
    {
        if (m_Conditions.Count == 0)
            return -1;

        if (m_DisplayCountDown)
            return IsCountdownWaiting ? 0 : Math.Max(0, GetFraction(PrimaryCondition, CountdownElapsed));

        // The first condition decides here, even if another one is shown.
        if (!IsTimeConstrained() && m_Conditions[0].m_statKey == StatsKey.MissionCompleted && Mission is { } mission)
            return mission.NextWinRuleProgress;

        return GetFraction(PrimaryCondition, Count);
    }

    public int GetAnalystRemainingProgress()
    {
        if (m_Conditions.Count == 0)
            return -1;

        return m_DisplayCountDown ? 0 : PrimaryCondition.m_target - Count;
    }

    public StatsKey GetAnalystConditionType()
    {
        if (m_Conditions.Count == 0 || m_DisplayCountDown || IsTimeConstrained())
            return StatsKey.MissionDuration;

        return PrimaryCondition.m_statKey == StatsKey.MissionCompleted && Mission is { } mission
            ? mission.NextWinRuleStat
            : PrimaryCondition.m_statKey;
    }

    public string GetAnalystProgressAsString()
    {
        if (GetShortText() is { } text)
            return text;

        if (!IsTimeConstrained() && PrimaryCondition.m_statKey == StatsKey.MissionCompleted && Mission is { } mission)
            return mission.NextWinRuleText;

        return HasTarget ? $"{Count} / {PrimaryCondition.m_target}" : $"{Count}";
    }

    public string GetPvpAnalystProgressAsString() =>
        GetShortText() ?? (HasTarget ? $"{Count:00}/{PrimaryCondition.m_target:00}" : $"{Count}");

    bool HasTarget => PrimaryCondition.m_target != 0 || IsTimeConstrained() || PrimaryCondition.m_statKey == StatsKey.MissionScore;

    /// <summary>Nothing, a bare count or a countdown; null when there is a count and a target.</summary>
    string? GetShortText()
    {
        if (m_Conditions.Count == 0)
            return "";

        if (m_DisplayProgress)
            return $"{PrimaryCondition.m_count}";

        if (!m_DisplayCountDown)
            return null;

        var left = IsCountdownWaiting ? 0 : Math.Max(0, PrimaryCondition.m_target - (int)MathF.Round(CountdownElapsed));
        return $"{left / 60 % 60}:{left % 60:00}";
    }

    /// <summary>True when the progress has passed another quarter since the last call.</summary>
    public bool AreConditionsNotable()
    {
        var before = m_NotableCount;
        var progress = GetAnalystProgressAsPercent();
        while (progress > m_NotableCount * noteableAmounts && m_NotableCount * noteableAmounts < 1)
            m_NotableCount++;

        return m_NotableCount != before;
    }
}
