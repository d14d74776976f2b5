using SkiaSharp;

namespace Kestrova.World;

/// A framed field of one colour; also an example of a graphic that paints itself.
sealed class Swatch : Graphic
{
    public SKColor Colour;

    protected override void Paint(Pen pen)
    {
        pen.Box(pen.Bounds, Colour);
        pen.Frame(pen.Bounds, Look.Line.Alpha(.7f));
    }
}
