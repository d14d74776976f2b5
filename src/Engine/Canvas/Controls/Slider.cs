using SkiaSharp;

namespace Engine;

public sealed class Slider : Control, ISized
{
    public float Min { get; set => Set(ref field, value); }
    public float Max { get; set => Set(ref field, value); } = 1;

    /// Values lie on whole steps from Min; 0 is free.
    public float Step;
    public Action<float>? Changed;

    public float Value
    {
        get;
        set
        {
            var next = Step > 0 ? Min + MathF.Round((value - Min) / Step) * Step : value;
            next = Math.Clamp(next, Min, Max);
            if (field == next)
                return;
            Set(ref field, next);
            Changed?.Invoke(next);
        }
    }

    float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    public Vector2 Measure(float width) => new(300, 48);

    protected internal override bool OnPointer(in PointerEvent what)
    {
        if (what.Act is PointerAct.Press or PointerAct.Drag && Usable)
            Value = Min + (Max - Min) * (Rect.FromWindow(what.At).X - 9) / MathF.Max(1, Rect.Size.X - 18);
        return base.OnPointer(what) || what.Act is PointerAct.DragStart or PointerAct.Drag or PointerAct.DragEnd;
    }

    protected internal override bool OnArrow(Vector2 direction)
    {
        if (direction.X == 0)
            return false;
        Value += direction.X * (Step > 0 ? Step : (Max - Min) / 20);
        return true;
    }

    protected internal override void Paint(Pen pen)
    {
        var (middle, width) = (pen.Size.Y / 2, pen.Size.X);
        var at = 9 + (width - 18) * (pen.IsMirrored ? 1 - Share : Share);
        pen.Box(SKRect.Create(0, middle - 3, width, 6), Look.Void, 3);
        pen.Box(pen.IsMirrored ? new(at, middle - 3, width, middle + 3) : new(0, middle - 3, at, middle + 3), Look.Amber, 3);
        pen.Box(SKRect.Create(at - 9, middle - 17, 18, 34), Look.Text, 3);
        if (IsFocused)
            pen.Brackets(pen.Bounds, Look.Text);
    }
}
