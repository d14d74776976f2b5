namespace Kestrova;

/// <summary>Nothing in the game uses this. Tells when the button on its object is pressed down and when it is let go.</summary>
public sealed class ButtonPress : Component
{
    bool isPressed;

    public Action? onPressed;
    public Action? onRelease;

    protected override void OnFrame() => SetPressed(Get<Control>() is { IsPressed: true });
    protected override void OnDisabled() => SetPressed(false);

    void SetPressed(bool pressed)
    {
        if (pressed == isPressed)
            return;

        isPressed = pressed;
        (pressed ? onPressed : onRelease)?.Invoke();
    }
}
