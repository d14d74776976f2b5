using SkiaSharp;

namespace Engine;

/// Paints all canvases onto a Skia surface; works without a window.
public static class CanvasPainter
{
    /// What the window shows of the canvases, on a ground of one colour.
    public static SKImage Picture(Game game, SKColor ground = default)
    {
        var window = game.Window;
        using var surface = SKSurface.Create(
            new SKImageInfo(window.Width, window.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(ground);
        Paint(game, surface);
        return surface.Snapshot();
    }

    public static void Paint(Game game, SKSurface surface)
    {
        var pen = new Pen(game.Canvases.Texts) { Canvas = surface.Canvas, Behind = surface.Snapshot };
        foreach (ref readonly var sprite in game.Canvases.Sprites.All)
        {
            if (sprite.Graphic.Flat is { Alpha: 0 })
                continue;
            surface.Canvas.Save();
            surface.Canvas.ClipRect(sprite.Clip);
            if (sprite.Alpha < 1)
                surface.Canvas.SaveLayer(new SKPaint { Color = SKColors.White.Alpha(sprite.Alpha) });
            Paint(sprite, pen);
            surface.Canvas.RestoreToCount(1);
        }
    }

    /// What stands straight is put on whole pixels, so that lines stay sharp.
    static void Paint(in Sprite sprite, Pen pen)
    {
        var (place, size) = (sprite.Now, sprite.Size);
        pen.IsMirrored = Rectangle.Flips(place);
        if (pen.IsMirrored)
            place = new Matrix3x2(-1, 0, 0, 1, size.X, 0) * place;
        pen.Scale = MathF.Sqrt(place.M11 * place.M11 + place.M12 * place.M12);
        pen.Size = size;
        if (place.M12 == 0)
        {
            (place.M31, place.M32) = (MathF.Round(place.M31), MathF.Round(place.M32));
            var bounds = Sprite.Bounds(sprite.Now, size);
            pen.Size = new Vector2(bounds.Width, bounds.Height) / pen.Scale;
        }
        pen.Canvas.Concat(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
        sprite.Graphic.Paint(pen);
    }
}
