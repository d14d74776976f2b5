namespace Engine;

/// Something that can be hovered, focused and pressed.
public abstract class Control : Graphic
{
    protected Control() => IsSolid = true;

    public Action? Clicked;

    /// Disabled controls show it and ignore clicks.
    public bool Usable { get; set => Set(ref field, value); } = true;

    /// The key that does the same; shown on the control.
    public Key Key { get; set => Set(ref field, value, resizes: true); }

    public bool IsHovered { get; internal set => Set(ref field, value); }
    public bool IsPressed { get; internal set => Set(ref field, value); }
    public bool IsFocused { get; internal set => Set(ref field, value); }

    protected internal override float Bleed => 24;

    /// As a click of the player.
    public void Click()
    {
        if (!Usable || !IsRunning)
            return;
        CanvasSignals.Clicked.Raise(this);
        OnClick();
        Clicked?.Invoke();
    }

    protected virtual void OnClick() { }

    /// True when the control itself uses an arrow key.
    protected internal virtual bool OnArrow(Vector2 direction) => false;

    protected internal override bool OnPointer(in PointerEvent what)
    {
        switch (what.Act)
        {
            case PointerAct.Enter: IsHovered = true; break;
            case PointerAct.Leave: IsHovered = false; break;
            case PointerAct.Press: IsPressed = Usable; break;
            case PointerAct.Release: IsPressed = false; break;
            case PointerAct.Click: Click(); break;
            default: return false;
        }
        return true;
    }
}

/// What controls tell everyone; the sound manager listens.
public static class CanvasSignals
{
    public static readonly Signal<Control> Clicked = new(), Hovered = new();
}
