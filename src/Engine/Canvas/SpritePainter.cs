using SkiaSharp;

namespace Engine;

/// Paints single graphics, each upright with its top left at the surface's origin.
public sealed class SpritePainter(Game game)
{
    readonly Pen pen = new(game.Canvases.Texts);

    /// 'pixels' is the size it covers, without its shadow; 'behind' gives a picture of what has been drawn before it.
    public void Paint(in Sprite sprite, SKCanvas canvas, float scale, Vector2 pixels, Func<SKImage>? behind = null)
    {
        (pen.Canvas, pen.Scale, pen.Size, pen.IsMirrored, pen.Behind) =
            (canvas, scale, pixels / scale, sprite.IsMirrored, behind);
        var before = canvas.Save();
        canvas.Scale(scale);
        try
        {
            sprite.Graphic.Paint(pen);
        }
        catch (Exception error)
        {
            game.Report(error);
        }
        canvas.RestoreToCount(before);
    }
}
