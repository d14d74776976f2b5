/*
 * Strokes one icon, scaled to the full height of the picture, for the path that
 * GameUnitIntroController names.
 */
using SkiaSharp;

namespace Kestrova.World;

/// <summary>Stands for the picture of a unit that has none.</summary>
[InitializedAtStart]
static class IntroPlaceholder
{
    const int Width = 480;
    const int Height = 320;

    static readonly PictureRecipe picture = new(GameUnitIntroController.PlaceholderPath, Width, Height, canvas =>
    {
        using var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1, Color = Look.MutedText };
        // (480 - 320) / 2 = 80 centres the square icon. Shifting before scaling keeps that in
        // pixels, not grid units.
        canvas.Translate((Width - Height) / 2f, 0);
        canvas.Scale((float)Height / Icons.GridSize);
        canvas.DrawPath(Icons.Find("objective"), pen);
    });
}
