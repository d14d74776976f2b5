using SkiaSharp;

namespace Engine;

/// <summary>From one colour to another, down or across: darkens a picture where words stand on it.</summary>
public sealed class Shade : Graphic
{
    public SKColor From { get; set => Set(ref field, value); }
    public SKColor To { get; set => Set(ref field, value); }
    public bool Across { get; set => Set(ref field, value); }

    protected internal override void Paint(Pen pen) => pen.Shade(pen.Bounds, From, To, across: Across);
}
