namespace Kestrova;

/// Nothing in the game uses this. Calls others when it is switched on and off.
public sealed class EventBehaviour : Component
{
    public Action? EnableEvents, DisableEvents;

    protected override void OnEnabled() => EnableEvents?.Invoke();
    protected override void OnDisabled() => DisableEvents?.Invoke();
}
