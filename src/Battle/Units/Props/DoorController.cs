namespace Kestrova;

/// <summary>The door through which soldiers come, and go home after a won mission. If a scene has several, only the last one works.</summary>
public sealed class DoorController : Component
{
    public static readonly Signal OnDoorOpenEvent = new();
    public static readonly Signal OnDoorCloseEvent = new();

    public Animator? animator { get => field.NullIfDestroyed(); set; }
    public Collider? collider { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        OnDoorOpenEvent.ReplaceAll(OnDoorOpen);
        OnDoorCloseEvent.ReplaceAll(OnDoorClose);
    }

    protected override void OnDestroyed()
    {
        OnDoorOpenEvent.ReplaceAll(null);
        OnDoorCloseEvent.ReplaceAll(null);
    }

    public void OnDoorOpen() => SetOpen("OnDoorOpen", true);
    public void OnDoorClose() => SetOpen("OnDoorClose", false);

    void SetOpen(string message, bool open)
    {
        Game.Current.Log.Error(message);
        if (collider != null)
            collider.On = !open;

        animator?.Set("Open", open);
    }
}
