using SkiaSharp;

namespace Kestrova;

/// The ground that goods lie on: their colour, with broad pale stripes as on the crates of the depot.
sealed class Stripes : Graphic
{
    const float Breadth = 34, Step = 68;

    public SKColor Colour { get; set => Set(ref field, value); }

    protected override void Paint(Pen pen)
    {
        pen.Shade(pen.Bounds, Look.Mix(Colour, Look.Panel, .66f), Look.Mix(Colour, Look.Panel, .9f));
        var (size, stripe) = (pen.Size, pen.Stroke(SKColors.White.Alpha(.035f), Breadth));
        pen.Canvas.Save();
        pen.Canvas.ClipRect(pen.Bounds);
        for (var x = -size.Y; x < size.X + Breadth; x += Step)
            pen.Canvas.DrawLine(x - Breadth, size.Y + Breadth, x + size.Y + Breadth, -Breadth, stripe);
        pen.Canvas.Restore();
    }
}
