using SkiaSharp;

namespace Engine;

/// A switch.
public sealed class Toggle : Control, ISized
{
    public Action<bool>? Changed;

    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            Set(ref field, value);
            Changed?.Invoke(value);
        }
    }

    /// Without telling anyone.
    public void Show(bool on)
    {
        var changed = Changed;
        Changed = null;
        IsOn = on;
        Changed = changed;
    }

    protected override void OnClick() => IsOn = !IsOn;

    public Vector2 Measure(float width) => new(76, 36);

    protected internal override void Paint(Pen pen)
    {
        var at = pen.Bounds;
        pen.Box(at, IsOn ? Look.Mix(Look.Panel, Look.Amber, .35f) : Look.Void);
        pen.Frame(at, IsOn ? Look.Amber : Look.Line);
        var knob = SKRect.Create(IsOn != pen.IsMirrored ? at.Right - 36 : at.Left + 4, at.MidY - 14, 32, 28);
        pen.Box(knob, IsOn ? Look.Amber : Look.Text3, 3);
        pen.Icon(IsOn ? "check" : "minus", knob.MidX, knob.MidY, 18, IsOn ? Look.Ink : Look.Void, 3);
        if (IsFocused)
            pen.Brackets(at, Look.Text);
    }
}
