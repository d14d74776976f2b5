namespace Kestrova;

/// Opens when the mission starts and closes behind those who come home. A scene has one that works: the last.
public sealed class DoorController : Component
{
    public static readonly Signal OnDoorOpenEvent = new(), OnDoorCloseEvent = new();

    public Animator? animator;

    /// Blocks the way while the door is closed.
    public BoxCollider? collider;

    protected override void OnCreated()
    {
        OnDoorOpenEvent.Set(OnDoorOpen);
        OnDoorCloseEvent.Set(OnDoorClose);
    }

    protected override void OnDestroyed()
    {
        OnDoorOpenEvent.Set(null);
        OnDoorCloseEvent.Set(null);
    }

    public void OnDoorOpen() => Move(open: true);
    public void OnDoorClose() => Move(open: false);

    void Move(bool open)
    {
        if (collider != null)
            collider.On = !open;
        animator?.Set("Open", open);
    }
}
