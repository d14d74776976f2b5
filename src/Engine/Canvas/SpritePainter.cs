using SkiaSharp;

namespace Engine;

/// <summary>Paints single graphics, each upright with its top left at the surface's origin.</summary>
public sealed class SpritePainter(Game game)
{
    readonly Pen pen = new(game.Canvases.TextShaper);

    /// <summary><paramref name="pixels"/> is the size it covers, without its shadow; <paramref name="behind"/> gives a picture of what has been drawn before it.</summary>
    public void Paint(in Sprite sprite, SKCanvas canvas, float scale, Vector2 pixels, Func<SKImage>? behind = null)
    {
        pen.Canvas = canvas;
        pen.Scale = scale;
        pen.Size = pixels / scale;
        pen.IsMirrored = sprite.IsMirrored;
        pen.CaptureBackground = behind;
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
