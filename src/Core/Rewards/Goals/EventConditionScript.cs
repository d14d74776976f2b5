namespace Kestrova;

/// <summary>How far a statistic has come towards what a goal asks of it, and how fast.</summary>
public sealed class EventConditionScript
{
    public readonly string m_pk;
    public readonly string m_operator;
    public readonly string m_timeThresholdOperator;
    public readonly StatsKey m_statKey;
    public readonly int m_target;

    /// <summary>Seconds that the last changes may take together, or that a countdown runs; 0 for any time.</summary>
    public readonly float m_timeThreshold;
    public readonly bool m_IsCountdown;

    /// <summary>The goal that the condition belongs to.</summary>
    public readonly AnalystScript analysts;

    public int m_count;

    /// <summary>When the count changed; only for conditions with a time.</summary>
    public readonly List<float> m_statTimes = [];

    /// <summary>When the condition began to count, not the present time. Set only for <see cref="StatsKey.ChallengeTimer"/>.</summary>
    public float m_currentTime;

    public EventConditionScript(EventConditionStaticData data, AnalystScript owner, bool loadProgress)
    {
        m_pk = data.pk;
        m_statKey = data.statKey;
        m_operator = data.m_Operator;
        m_target = data.target;
        analysts = owner;
        m_timeThreshold = data.m_TimeThreshold;
        m_timeThresholdOperator = data.m_TimeThresholdOperator;
        m_IsCountdown = data.m_IsCountdown;
        if (loadProgress)
            SetCount(SavedStat?.statValue ?? 0);
    }

    public bool IsTimeConstrained => m_timeThreshold > 0;

    /// <summary>Null when the save has no entry: then the statistic has always been 0.</summary>
    PlayerStatData? SavedStat => PersistentDataManager.GetStats($"{m_statKey}");

    /// <summary>The present time in seconds.</summary>
    static float Now => PersistentDataManager.GetTimeScale;

    /// <summary>Forgets the count, and when it changed.</summary>
    public void ResetNonStaticVariables()
    {
        m_count = 0;
        m_statTimes.Clear();
    }

    public void ResetStats()
    {
        SetCount(0);
        if (m_statKey == StatsKey.ChallengeTimer)
            m_currentTime = Now;
    }

    public void SetCount(float value) => StoreCount((int)(m_statKey == StatsKey.ChallengeTimer ? value - m_currentTime : value));
    public void AddToCount(float value) => StoreCount(m_count + (int)value);

    void StoreCount(int count)
    {
        m_count = count;
        if (IsTimeConstrained)
            m_statTimes.Add(Now);
    }

    public void ChangeCount(float amount, StatChangeType changeType)
    {
        if (changeType == StatChangeType.Set)
            SetCount(amount);
        else if (changeType == StatChangeType.Add)
            AddToCount(amount);
    }

    public bool IsComplete
    {
        get
        {
            if (!IsTargetMet)
                return false;

            if (m_IsCountdown)
                return IsCountdownTimeRemaining;

            return !IsTimeConstrained || IsTimeConstraintMet;
        }
    }

    public bool IsTargetMet => Compare(m_operator, m_count, m_target);

    public bool IsCountdownTimeRemaining =>
        !m_IsCountdown || Compare(m_timeThresholdOperator, analysts.ElapsedTime, m_timeThreshold);

    public bool IsTimeConstraintMet =>
        TryGetTimeScale(out var span) && span >= 0 && Compare(m_timeThresholdOperator, span, m_timeThreshold);

    public bool AreThereEnoughStatTimesToTest => m_statTimes.Count > 2 && m_statTimes.Count >= m_target;

    /// <summary>Gets the time span of <see cref="GetTimescaleAsFloat"/>. False while there were too few changes.</summary>
    public bool TryGetTimeScale(out float span)
    {
        var isKnown = IsTimeConstrained && AreThereEnoughStatTimesToTest;
        span = isKnown ? GetTimescaleAsFloat() : -1;
        return isKnown;
    }

    /// <summary>The seconds in which the latest changes happened, as many as the target asks for; -1 before there are so many.</summary>
    public float GetTimescaleAsFloat()
    {
        if (AreThereEnoughStatTimesToTest && m_target > 0)
            return m_statTimes[^1] - m_statTimes[^m_target];

        Game.Current.Log.Error(
            "EventConditionScript: GetTimescaleAsFloat(): There are not enough times to get difference. Returning -1f.");
        return -1;
    }

    /// <summary>How many changes are recent enough. The first never counts.</summary>
    public int GetTargetCountBasedOnTime() =>
        m_statTimes.Skip(1).Count(time => Compare(m_timeThresholdOperator, Now - time, m_timeThreshold));

    /// <summary>Makes the condition hold, whatever the player has done.</summary>
    public void SetCompleted()
    {
        if (IsTimeConstrained)
            FakeTimes();

        m_count = m_operator switch
        {
            "==" => m_target,
            "!=" => m_count == m_target ? m_count + 1 : m_count,
            "<" or "<=" => m_target - 1,
            ">" or ">=" => m_target + 1,
            _ => m_count,
        };
    }

    /// <summary>Adds as many changes as the target asks for, in a time span that the condition accepts.</summary>
    void FakeTimes()
    {
        m_statTimes.AddRange(Enumerable.Repeat(Now, m_target));
        if (m_target < 1)
            return;

        m_statTimes[^1] += m_timeThresholdOperator switch
        {
            "==" => m_timeThreshold,
            "!=" or "<" or "<=" => m_timeThreshold - 1,
            ">" or ">=" => m_timeThreshold + 1,
            _ => 0,
        };
    }

    static bool Compare(string operatorString, float x, float y) => AchievementTokenisationScript.Compare(operatorString, x, y);
}
