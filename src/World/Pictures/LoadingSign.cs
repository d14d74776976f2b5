using SkiaSharp;

namespace Kestrova.World;

/// The sign that the game is loading: an arc that goes round a ring, in twelve steps.
[Templates]
static class LoadingSign
{
    const int Steps = 12, Size = 104;

    static readonly PictureRecipe[] all = [.. Enumerable.Range(0, Steps).Select(step =>
        new PictureRecipe($"HalvernGamesPlugins/ProgressBar/{step}", Size, Size, canvas => Draw(canvas, step)))];

    static void Draw(SKCanvas canvas, int step)
    {
        using var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 10, StrokeCap = SKStrokeCap.Round };
        var ring = SKRect.Create(10, 10, Size - 20, Size - 20);
        pen.Color = Look.Void.Alpha(.7f);
        canvas.DrawOval(ring, pen);
        pen.Color = Look.Amber;
        canvas.DrawArc(ring, step * 360f / Steps - 90, 110, false, pen);
    }
}
