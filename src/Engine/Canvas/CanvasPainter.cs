using SkiaSharp;

namespace Engine;

/// Paints all canvases onto a Skia surface; works without a window.
public static class CanvasPainter
{
    /// A picture of what the window shows of the canvases, on the given ground.
    public static SKImage Picture(Game game, SKColor ground = default)
    {
        var window = game.Window;
        using var surface = SKSurface.Create(
            new SKImageInfo(window.Width, window.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(ground);
        Paint(game, surface.Canvas);
        return surface.Snapshot();
    }

    public static void Paint(Game game, SKCanvas canvas)
    {
        var pen = new Pen(game.Canvases.Texts) { Canvas = canvas };
        foreach (var sprite in game.Canvases.Sprites.All)
        {
            canvas.Save();
            canvas.ClipRect(sprite.Clip);
            if (sprite.Alpha < 1)
                canvas.SaveLayer(new SKPaint { Color = SKColors.White.Alpha(sprite.Alpha) });
            PaintOne(sprite, pen);
            if (sprite.Alpha < 1)
                canvas.Restore();
            canvas.Restore();
        }
    }

    static void PaintOne(in Sprite sprite, Pen pen)
    {
        var size = sprite.Graphic.Rect.Size;
        pen.IsMirrored = Rectangle.IsMirrored(sprite.Now);
        var place = pen.IsMirrored ? new Matrix3x2(-1, 0, 0, 1, size.X, 0) * sprite.Now : sprite.Now;
        pen.Canvas.Concat(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
        pen.Size = size;
        sprite.Graphic.Paint(pen);
    }
}
