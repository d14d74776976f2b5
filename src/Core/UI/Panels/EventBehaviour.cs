namespace Kestrova;

/// <summary>Nothing in the game uses this. Calls others when it is switched on and off.</summary>
public sealed class EventBehaviour : Component
{
    public Action? EnableEvents;
    public Action? DisableEvents;

    protected override void OnEnabled() => EnableEvents?.Invoke();
    protected override void OnDisabled() => DisableEvents?.Invoke();
}
