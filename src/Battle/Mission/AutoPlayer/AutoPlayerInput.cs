namespace Kestrova;

/// <summary>What the automatic player plays with: the mouse to aim and keys for the rest, or one of them alone.</summary>
public enum InputDevices { Both, Mouse, Keys }

/// <summary>The hands of the automatic player.</summary>
abstract class AutoPlayerInput
{
    /// <summary>Metres by which the aim moves for a drag across the whole window.</summary>
    protected static float MetresPerWindowDrag => (float)PersistentDataManager.CurrentDragSpeed / PersistentDataManager.CurrentDragRegistanceSpeed;

    protected bool IsFiring { get; private set; }

    public static AutoPlayerInput Create(InputDevices device, float skill) =>
        device == InputDevices.Keys ? new KeyPlayerInput(skill) : new MousePlayerInput(device == InputDevices.Mouse, skill);

    protected static void Post(InputEvent inputEvent) => Game.Current.Input.Post(inputEvent);

    /// <summary>Moves the aim towards a place on the ground, where it comes to rest.</summary>
    public abstract void Aim(Vector3 currentAim, Vector3 target, SceneObject camera);

    /// <summary>Leaves the trigger as it is.</summary>
    public virtual void PauseAiming() { }

    public abstract void StopAiming();

    /// <summary>Marks the target at a point of the window. Only the mouse can do that.</summary>
    public virtual void MarkTarget(Vector3 windowPoint) { }

    public void SetFiring(bool isPressed)
    {
        if (isPressed != IsFiring)
            PullTrigger(isPressed);

        IsFiring = isPressed;
    }

    protected virtual void PullTrigger(bool isPressed) => Post(isPressed ? InputEvent.Press(Key.Space) : InputEvent.Release(Key.Space));

    public static void Point(Control control) => Post(InputEvent.Move(control.Rect.ToWindow(control.Rect.Size / 2)));

    /// <summary>Clicks the control, or presses its key.</summary>
    public static void Use(Control control, InputDevices device)
    {
        if (device == InputDevices.Mouse)
            Point(control);

        Tap(device == InputDevices.Mouse ? Key.MouseLeft : control.Key);
    }

    public static void Tap(Key key)
    {
        Post(InputEvent.Press(key));
        Post(InputEvent.Release(key));
    }

    public void ReleaseAll()
    {
        SetFiring(false);
        StopAiming();
    }
}
