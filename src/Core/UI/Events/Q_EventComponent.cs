namespace Kestrova;

/// <summary>Nothing in the game uses this. Hears the numbered events while it is switched on.</summary>
public abstract class Q_EventComponent : Component
{
    protected abstract void OnEvent(Q_EventId id, object?[] args);

    protected override void OnEnabled() => Q_Event.Add(OnEvent);
    protected override void OnDisabled() => Q_Event.Remove(OnEvent);
}
