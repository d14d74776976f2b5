using SkiaSharp;

namespace Kestrova.World;

/// The first thing that a player sees: the drone, coming in over the hills at dusk.
[Templates]
static class TitlePicture
{
    const int Width = 1920, Height = 1080, Horizon = 760;

    static readonly PictureRecipe picture = new("HalvernGamesPlugins/native_bg_image", Width, Height, Draw);

    static readonly SKColor high = new(0xff16202b), low = new(0xffe0a262), haze = new(0xff9a6a62), near = Look.Void;

    static void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        Sky(canvas, paint);
        for (var ridge = 0; ridge < 4; ridge++)
            Ridge(canvas, paint, ridge);
        canvas.Translate(Width / 2, 410);
        Drone(canvas, paint);
    }

    static void Sky(SKCanvas canvas, SKPaint paint)
    {
        using var dusk = SKShader.CreateLinearGradient(new(0, 0), new(0, Horizon),
            [high, new(0xff4a4a5e), haze, low], [0, .45f, .78f, 1], SKShaderTileMode.Clamp);
        paint.Shader = dusk;
        canvas.DrawPaint(paint);
        paint.Shader = null;
    }

    /// Rugged hills; the farther ones drown in haze.
    static void Ridge(SKCanvas canvas, SKPaint paint, int ridge)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(0, Height);
        for (var x = 0; x <= Width; x += 6)
        {
            var at = x / (420f - 60 * ridge) + 3.7f * ridge;
            var rise = Peaks(at) + .45f * Peaks(2.7f * at + .3f) + .18f * Peaks(7.3f * at) + .06f * Peaks(19 * at);
            outline.LineTo(x, Horizon + 20 + 58 * ridge - (62 + 6 * ridge) * rise);
        }
        outline.LineTo(Width, Height);
        using var hills = outline.Detach();
        paint.Color = Look.Mix(haze, near, .3f + .22f * ridge);
        canvas.DrawPath(hills, paint);
    }

    static float Peaks(float x) => 1 - 2 * MathF.Abs(x - MathF.Round(x)) * (1 + .4f * MathF.Sin(1.7f * x));

    /// Seen from the front, around its nose. The last light touches it from below.
    static void Drone(SKCanvas canvas, SKPaint paint)
    {
        paint.Color = low;
        Body(canvas, paint);
        canvas.Translate(0, -2.5f);
        paint.Color = near;
        Body(canvas, paint);
        paint.Color = Look.Amber;
        canvas.DrawCircle(0, 62, 6, paint);
    }

    static void Body(SKCanvas canvas, SKPaint paint)
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Save();
            canvas.Scale(side, 1);
            Fill(canvas, paint, (0, -18), (640, -58), (664, -86), (670, -84), (656, -50), (0, 14));   // wing
            Fill(canvas, paint, (10, -26), (132, -172), (144, -170), (36, -14));                      // tail
            foreach (var (x, size) in new[] { (150, 12), (228, 10) })
            {
                canvas.DrawRect(x - 3, -16, 6, 34, paint);
                canvas.DrawCircle(x, 22, size, paint);
            }
            canvas.Restore();
        }
        canvas.DrawOval(0, -4, 52, 50, paint);
        canvas.DrawCircle(0, 58, 22, paint);
    }

    static void Fill(SKCanvas canvas, SKPaint paint, params (float X, float Y)[] corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly([.. corners.Select(c => new SKPoint(c.X, c.Y))], true);
        using var shape = outline.Detach();
        canvas.DrawPath(shape, paint);
    }
}
