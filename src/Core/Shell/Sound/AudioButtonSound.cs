namespace Kestrova;

public enum EButtonEventType { OnPress, OnRelease, OnHeld }

/// <summary>Nothing in the game uses this. Gives a button a sound of its own in place of the usual click, and lets it shrink while it is pressed.</summary>
public sealed class AudioButtonSound : ButtonSound
{
    const float PressedScale = 0.9f;

    public EButtonEventType buttonEvent;
    public bool IsButtonScale;

    /// <summary>Seconds in which the button shrinks, or gets its size back.</summary>
    public float time = 0.1f;

    bool hasPressed;

    protected override void OnFrame()
    {
        if (Get<Control>() is not { } button || button.IsPressed == hasPressed)
            return;

        if (button.IsPressed)
            OnPress();
        else
            OnRelease();
    }

    [Message]
    void OnPress()
    {
        ScaleTo(PressedScale);
        if (buttonEvent == EButtonEventType.OnHeld || (buttonEvent == EButtonEventType.OnPress && !hasPressed))
            Play();

        hasPressed = true;
    }

    [Message]
    void OnRelease()
    {
        ScaleTo(1);
        hasPressed = false;
        if (buttonEvent == EButtonEventType.OnRelease)
            Play();
    }

    void ScaleTo(float scale)
    {
        if (!IsButtonScale || Get<Control>() is not { Usable: true })
            return;

        var startScale = Owner.LocalScale;
        _ = new Tween(Owner, time, t => Owner.LocalScale = Vector3.Lerp(startScale, new(scale), t))
        {
            Curve = Ease.Linear,
            RealTime = true,
        };
    }
}
