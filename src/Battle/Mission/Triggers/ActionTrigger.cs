/*
 * Subclasses choose the moment and call Act; OnStarted holds back the units that an action will
 * later release, so a subclass that overrides it must call the base method.
 */
namespace Kestrova;

/// <summary>Does several things, each at once or some seconds later.</summary>
public abstract class ActionTrigger : Component
{
    public TriggerAction[] m_TriggerActions = [];

    protected override void OnStarted() => Array.ForEach(m_TriggerActions, action => action.StopUnitsUntilRun());

    protected void Act()
    {
        foreach (var action in m_TriggerActions)
            if (action.m_Delay > 0)
                StartTask(ActLater(action));
            else
                action.Run(triggerer: null);
    }

    Steps ActLater(TriggerAction action)
    {
        yield return Seconds(action.m_Delay);
        action.Run(triggerer: null);
    }
}
