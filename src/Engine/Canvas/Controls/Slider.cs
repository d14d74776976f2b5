/*
 * Maps a number between two bounds to the place of a knob, and pointer or arrow keys back to a
 * number. Both ways of moving it go through Choose, which rounds to steps, lets the Value setter
 * clamp, and calls Changed if the result differs. OnPointer and Paint must share the same
 * geometry, or the knob would leave the pointer.
 */
namespace Engine;

/// <summary>A value between two others, dragged or moved with the arrow keys.</summary>
public sealed class Slider : Control, ISized
{
    const float KnobWidth = 18;

    public float Min { get; set => Set(ref field, value); }
    public float Max { get; set => Set(ref field, value); } = 1;

    /// <summary>Values lie on whole steps from Min; 0 lets them lie anywhere.</summary>
    public float Step;

    /// <summary>
    /// Clamps to the bounds of that moment, so set these first: with Max still 1, a value of 5 is
    /// stored as 1. Code that sets it gets no rounding to steps.
    /// </summary>
    public float Value { get; set => Set(ref field, Math.Clamp(value, Min, Max)); }

    /// <summary>Called when the player moves it.</summary>
    public Action<float>? Changed;

    float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    void Choose(float value)
    {
        var before = Value;
        // With Min 0 and Step 0.25, 0.6 is 2.4 steps, rounded to 2, which gives 0.5.
        Value = Step > 0 ? Min + MathF.Round((value - Min) / Step) * Step : value;
        if (Value != before)
            Changed?.Invoke(Value);
    }

    Vector2 ISized.Measure(float width) => new(300, 48);

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        // The knob's middle travels from 9 to the width less 9. At a width of 300, a pointer at
        // 150 gives 141 / 282, half the range.
        if ((pointerEvent.Kind is PointerEventKind.Press or PointerEventKind.Drag) && Usable)
            Choose(Min + (Max - Min) * (Rect.FromWindow(pointerEvent.At).X - KnobWidth / 2) / MathF.Max(1, Rect.Size.X - KnobWidth));

        // Drags are claimed even while the slider can't be used, so they don't pass on to a parent
        // such as a ScrollView.
        return base.OnPointer(pointerEvent) || pointerEvent.Kind is PointerEventKind.DragStart or PointerEventKind.Drag or PointerEventKind.DragEnd;
    }

    protected internal override bool OnArrow(Vector2 direction)
    {
        if (direction.X == 0)
            return false;

        var steps = Rect.IsMirrored ? -direction.X : direction.X;
        Choose(Value + steps * (Step > 0 ? Step : (Max - Min) / 20));
        return true;
    }

    protected internal override void Paint(Pen pen)
    {
        var middle = pen.Size.Y / 2;
        var width = pen.Size.X;
        var ink = Usable ? Look.PrimaryText : Look.MutedText;
        pen.Box(Pen.Rect(0, middle - 3, width, 6), Look.NearBlack, 3);
        // The marks at 0, 5 and 10 are longer.
        for (var i = 0; i <= 10; i++)
            pen.Box(Pen.Rect((width - 2) * i / 10, middle + 12, 2, i % 5 == 0 ? 10 : 6), Look.Line, 0);

        var knobPosition = KnobWidth / 2 + (width - KnobWidth) * (pen.IsMirrored ? 1 - Share : Share);
        var lit = pen.IsMirrored ? Pen.Rect(knobPosition, middle - 3, width - knobPosition, 6) : Pen.Rect(0, middle - 3, knobPosition, 6);
        pen.Box(lit, Usable ? Look.Amber : Look.MutedText, 3);
        pen.Box(Pen.Rect(knobPosition - KnobWidth / 2, middle - 17, KnobWidth, 34), Look.Mix(ink, SkiaSharp.SKColors.White, HoverShare), 3);
        pen.Box(Pen.Rect(knobPosition - 1, middle - 9, 2, 18), Look.Panel, 0);
    }
}
