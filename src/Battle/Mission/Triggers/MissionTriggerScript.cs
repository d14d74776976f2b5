/*
 * Makes its collider a trigger volume, counts the entries of units that match the condition's
 * layer and type, and passes the unit to its actions while the count is above the threshold and
 * within the limit. Units that an action will release are held from the start. Only
 * SetInactiveDelay waits, for the delay of the condition.
 */
namespace Kestrova;

/// <summary>A volume that does something when units come into it.</summary>
public sealed class MissionTriggerScript : Component
{
    public float m_TriggerCount;
    public TriggerCondition m_TriggerCondition = new();
    public TriggerAction[] m_TriggerActions = [];

    protected override void OnStarted() => setupdata();

    public void setupdata()
    {
        if (Get<Collider>() is { } volume)
            volume.IsTrigger = true;

        var after = m_TriggerCondition.m_TriggerThreshold;
        var limit = m_TriggerCondition.m_TriggerLimit;
        if (after >= limit)
            Game.Current.Log.Warn(
                $"TriggerCondition.TriggerThreshold({after}) should be less than TriggerCondition.TriggerLimit ({limit})");

        Array.ForEach(m_TriggerActions, action => action.StopUnitsUntilRun());
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        var unit = contact.Other;
        if ((m_TriggerCondition.m_Layer & Layers.Mask(unit.Layer)) == 0
            || (TypeInfoScript.UnitTypeOf(unit) & m_TriggerCondition.m_UnitType) == 0)
            return;

        m_TriggerCount++;
        // With a threshold of 2 and a limit of 4, the third and fourth matching entries set it
        // off. If both are equal, none does.
        if (m_TriggerCount > m_TriggerCondition.m_TriggerThreshold && m_TriggerCount <= m_TriggerCondition.m_TriggerLimit)
            TriggerActions(unit);
    }

    public void TriggerActions(SceneObject triggerer)
    {
        foreach (var action in m_TriggerActions)
            if (action.m_Action == MissionAction.SetInactiveDelay)
                StartTask(RunLater(action, triggerer));
            else
                action.Run(triggerer);
    }

    Steps RunLater(TriggerAction action, SceneObject triggerer)
    {
        yield return Seconds(m_TriggerCondition.m_TriggerDelay);
        action.Run(triggerer);
    }
}
