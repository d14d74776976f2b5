namespace Kestrova;

/// <summary>A statistic that must reach a target, maybe within a time. Achievements and objectives consist of these.</summary>
public sealed class EventConditionStaticData : StaticRecord, IStaticJsonGameData
{
    public StatsKey statKey;
    public int target;
    public string m_Operator = "";

    /// <summary>In seconds; 0 means any time.</summary>
    public float m_TimeThreshold;
    public string m_TimeThresholdOperator = "";

    /// <summary>With a <see cref="m_TimeThreshold"/> of 10, true asks for the target in the first 10 seconds of the goal, false in any 10 seconds.</summary>
    public bool m_IsCountdown;

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (EventConditionJsonData)data;
        pk = row.pk;
        statKey = StatsKey.Parse(row.stat_key);
        target = row.target;
        m_Operator = row.operators == "|==" ? "==" : row.operators;   // data files may use either
        m_TimeThreshold = Math.Max(0, Utility.ParseStrToFloat(row.time_threshold, 0));
        if (!IsTimeConstrained())
            return;

        m_IsCountdown = row.is_time_countdown;
        m_TimeThresholdOperator = m_IsCountdown ? "<=" : row.time_threshold_operator;
    }

    public bool IsTimeConstrained() => m_TimeThreshold > 0;
}
