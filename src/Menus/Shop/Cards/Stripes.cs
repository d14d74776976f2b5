using SkiaSharp;

namespace Kestrova;

/// <summary>The ground that goods lie on: their colour, with broad pale stripes as on the crates of the depot.</summary>
sealed class Stripes : Graphic
{
    const float StripeWidth = 34;
    const float StripeSpacing = 68;

    public SKColor Colour { get; set => Set(ref field, value); }

    protected override void Paint(Pen pen)
    {
        pen.Gradient(pen.Bounds, Look.Mix(Colour, Look.Panel, 0.66f), Look.Mix(Colour, Look.Panel, 0.9f));
        var size = pen.Size;
        var stripe = pen.GetLinePaint(SKColors.White.Alpha(0.035f), StripeWidth);
        pen.Canvas.Save();
        pen.Canvas.ClipRect(pen.Bounds);
        for (var x = -size.Y; x < size.X + StripeWidth; x += StripeSpacing)
            pen.Canvas.DrawLine(x - StripeWidth, size.Y + StripeWidth, x + size.Y + StripeWidth, -StripeWidth, stripe);

        pen.Canvas.Restore();
    }
}
