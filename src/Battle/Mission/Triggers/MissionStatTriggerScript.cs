/*
 * Listens for changes of statistics and keeps a running value in each condition; once all
 * conditions are complete, it switches itself off and runs the inherited actions.
 */
namespace Kestrova;

/// <summary>Does something once, when all of its statistics have reached their thresholds.</summary>
public sealed class MissionStatTriggerScript : ActionTrigger
{
    public StatTriggerCondition[] m_TriggerConditions = [];
    public bool m_Active = true;

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(MessageManagerScript.StatChangedEventList, OnStatChanged);
    }

    void OnStatChanged(string stat, float val, StatChangeType changeType, UniqueUnitType unit)
    {
        if (!m_Active)
            return;

        var key = StatsKey.Parse(stat);
        foreach (var condition in m_TriggerConditions)
            if (!condition.m_Complete && condition.Statistic == key)
                UpdateCondition(condition, changeType, val);
    }

    void UpdateCondition(StatTriggerCondition condition, StatChangeType changeType, float val)
    {
        condition.m_TriggerCount = changeType switch
        {
            StatChangeType.Set => val,
            StatChangeType.Add => condition.m_TriggerCount + val,
            _ => condition.m_TriggerCount,
        };
        // With a threshold of 3, adding 2 and then 1 completes the condition. OnStatChanged skips
        // it from then on, so a later fall of the statistic does not undo it.
        condition.m_Complete = condition.m_TriggerCount >= condition.m_TriggerThreshold;
        if (!Array.TrueForAll(m_TriggerConditions, other => other.m_Complete))
            return;

        // Cleared before the actions run, so that a statistic they change cannot set this off
        // again.
        m_Active = false;
        Act();
    }
}
