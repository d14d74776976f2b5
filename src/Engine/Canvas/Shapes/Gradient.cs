using SkiaSharp;

namespace Engine;

/// <summary>A gradient, down or across, such as one that darkens a picture behind words.</summary>
public sealed class Gradient : Graphic
{
    public SKColor From { get; set => Set(ref field, value); }
    public SKColor To { get; set => Set(ref field, value); }
    public bool Across { get; set => Set(ref field, value); }

    protected internal override void Paint(Pen pen) => pen.Gradient(pen.Bounds, From, To, across: Across);
}
