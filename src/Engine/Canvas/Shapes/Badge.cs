using SkiaSharp;

namespace Engine;

/// <summary>A number over the top right corner of its parent: something waits there. Drawn over the neighbours; empty, it hides.</summary>
public sealed class Badge : Graphic, ISized
{
    public string Value { get; set => Set(ref field, value, resizes: true); } = "";
    public SKColor Colour { get; set => Set(ref field, value); } = Look.Amber;

    protected internal override int LevelsDrawnOver => 2;
    protected internal override float Bleed => 4;

    Vector2 ISized.Measure(float width) => new(MathF.Max(34, TextShaper.Width(Value, new(20, Weight.Bold)) + 20), 34);

    protected internal override void Paint(Pen pen)
    {
        if (Value != "")
            pen.Badge(Value, pen.Size.X / 2, pen.Size.Y / 2, Colour);
    }
}
