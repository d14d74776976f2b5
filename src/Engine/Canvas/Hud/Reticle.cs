/*
 * Paints a cross, a dot and a tick scale on each side, mirrored about the middle. The whole figure
 * is painted twice, first in black and widened by OutlineWidth, then in its own colour, so that no
 * dark edge covers a light stroke.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The cross in the middle of the view, between two scales. Its dark edge keeps it in sight on sand, snow and fire.</summary>
public sealed class Reticle : Graphic, ISized
{
    const float OutlineWidth = 2;

    Vector2 ISized.Measure(float width) => new(608, 92);

    protected internal override void Paint(Pen pen)
    {
        Paint(pen, SKColors.Black.Alpha(0.7f), OutlineWidth);
        Paint(pen, Look.PrimaryText, 0);
    }

    static void Paint(Pen pen, SKColor colour, float edge)
    {
        var middle = pen.Size / 2;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            DrawStroke(side * 31, 0, 32, 3);
            DrawStroke(0, side * 29, 3, 28);
            DrawStroke(side * 245, 0, 110, 2);
            // Long ticks span 7 ± 6 and short ones 4.5 ± 3.5, so both begin 1 below the middle, at
            // the lower edge of the line.
            for (var i = 0; i < 5; i++)
                DrawStroke(side * (199 + i * 25), i % 2 == 0 ? 7 : 4.5f, 2, i % 2 == 0 ? 12 : 7);
        }

        pen.Canvas.DrawCircle(middle.X, middle.Y, 3.5f + edge, pen.GetFillPaint(colour));

        void DrawStroke(float x, float y, float width, float height)
        {
            var bounds = Pen.Rect(pen.Snap(middle.X + x - width / 2), pen.Snap(middle.Y + y - height / 2),
                pen.SnapWidth(width), pen.SnapWidth(height));
            var rim = edge > 0 ? pen.SnapWidth(edge) : 0;
            pen.Box(SKRect.Inflate(bounds, rim, rim), colour, 0);
        }
    }
}
