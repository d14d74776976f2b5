using SkiaSharp;

namespace Kestrova.World;

/// <summary>A framed field of one colour; also an example of a graphic that paints itself.</summary>
sealed class Swatch : Graphic
{
    public SKColor Colour;

    protected override void Paint(Pen pen)
    {
        pen.Box(pen.Bounds, Colour);
        pen.Frame(pen.Bounds, Look.Line.Alpha(0.7f));
    }
}
