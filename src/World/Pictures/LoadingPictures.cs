/*
 * Describes fourteen pictures of the loading sign: the ring alone, the arc alone, and twelve steps
 * with the arc drawn over the ring. Ring and arc go through one Draw method, so they share circle
 * and stroke width and fit when laid over each other.
 */
using SkiaSharp;

namespace Kestrova.World;

/// <summary>The sign that the game is loading: an arc that goes round a ring, as twelve pictures or as two to be turned.</summary>
[InitializedAtStart]
static class LoadingPictures
{
    const string Folder = "HalvernGamesPlugins/ProgressBar/";
    const int Steps = 12;
    const int Size = 104;

    static readonly PictureRecipe[] all =
    [
        new(Folder + "loading_not_rotate", Size, Size, DrawRing),
        new(Folder + "loading_rotate", Size, Size, canvas => DrawArc(canvas, 0)),
        .. Enumerable.Range(0, Steps).Select(step => new PictureRecipe(Folder + step, Size, Size, canvas =>
        {
            DrawRing(canvas);
            DrawArc(canvas, step * 360f / Steps);
        })),
    ];

    static void DrawRing(SKCanvas canvas) => Draw(canvas, Look.Line, 0, 359.9f);
    /// <summary>
    /// Skia counts degrees clockwise from three o'clock, so -90 makes angle 0 start at the top;
    /// step 3 gives 90 and starts at the right.
    /// </summary>
    static void DrawArc(SKCanvas canvas, float angle) => Draw(canvas, Look.Amber, angle - 90, 110);

    static void Draw(SKCanvas canvas, SKColor colour, float startAngle, float length)
    {
        using var pen = new SKPaint
        {
            Color = colour, IsAntialias = true, IsStroke = true, StrokeWidth = 10, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawArc(SKRect.Create(10, 10, Size - 20, Size - 20), startAngle, length, false, pen);
    }
}
