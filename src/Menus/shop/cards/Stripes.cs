using SkiaSharp;

namespace Kestrova;

/// Broad pale stripes across a field, as on the crates of the depot.
sealed class Stripes : Graphic
{
    const float Breadth = 34, Step = 68;

    protected override void Paint(Pen pen)
    {
        var (size, stripe) = (pen.Size, pen.Stroke(SKColors.White.Alpha(.035f), Breadth));
        pen.Canvas.Save();
        pen.Canvas.ClipRect(pen.Bounds);
        for (var x = -size.Y; x < size.X + Breadth; x += Step)
            pen.Canvas.DrawLine(x - Breadth, size.Y + Breadth, x + size.Y + Breadth, -Breadth, stripe);
        pen.Canvas.Restore();
    }
}
