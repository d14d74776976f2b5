namespace Kestrova;

/// Does something once, when all of its statistics have reached their thresholds.
public sealed class MissionStatTriggerScript : Component
{
    public StatTriggerCondition[] m_TriggerConditions = [];
    public TriggerAction[] m_TriggerActions = [];
    public bool m_Active = true;

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.StatChangedEventList, OnStatChanged);
        Array.ForEach(m_TriggerActions, action => action.Hold());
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
        condition.m_Complete = condition.m_TriggerCount >= condition.m_TriggerThreshold;
        if (Array.TrueForAll(m_TriggerConditions, one => one.m_Complete))
            TriggerActions();
    }

    void TriggerActions()
    {
        m_Active = false;
        foreach (var action in m_TriggerActions)
            if (action.m_Delay > 0)
                StartTask(DelayedTriggerAction(action));
            else
                action.Run(null);
    }

    Steps DelayedTriggerAction(TriggerAction action)
    {
        yield return Seconds(action.m_Delay);
        action.Run(null);
    }
}
