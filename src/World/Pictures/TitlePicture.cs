/*
 * Paints a landscape at dusk from back to front: sky and sun, clouds, five ridges from far to
 * near, then the drone. Later drawing covers earlier, so the order of the calls is the depth of
 * the scene. One SKPaint passes through all steps; while it holds a shader, that replaces its
 * colour, so DrawGlow and DrawRidge take theirs off before the next solid fill. Fixed seeds keep
 * clouds and lamps in the same places.
 */
using SkiaSharp;

namespace Kestrova.World;

/// <summary>The first thing that a player sees: the drone, coming in over the hills at dusk.</summary>
[InitializedAtStart]
static class TitlePicture
{
    const int Width = 1920;
    const int Height = 1080;
    const int HorizonY = 730;
    const int Ridges = 5;

    static readonly PictureRecipe picture = new("HalvernGamesPlugins/native_bg_image", Width, Height, Draw);

    static readonly SKColor zenith = new(0xff16202b);
    static readonly SKColor horizon = new(0xffe0a262);
    static readonly SKColor haze = new(0xff9a6a62);
    static readonly SKColor light = new(0xffffd08a);
    static readonly SKColor foreground = Look.NearBlack;
    static readonly SKPoint sun = new(1420, 668);
    static readonly SKPoint town = new(470, 902);

    static void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        DrawSky(canvas, paint);
        paint.IsDither = false;   // only the sky's wide gradients would show bands, and dithering takes time
        DrawClouds(canvas, paint);
        for (var ridge = 0; ridge < Ridges; ridge++)
        {
            DrawRidge(canvas, paint, ridge);
            // The lamps come after ridge 3 and before ridge 4, the nearest, whose crest can then
            // hide those behind it.
            if (ridge == Ridges - 2)
                DrawTown(canvas, paint);
        }

        // Translating before rotating tilts the drone about its nose at (960, 350), not about the
        // picture's corner. The canvas is not restored, so anything drawn afterwards would move
        // along.
        canvas.Translate(Width / 2, 350);
        canvas.RotateDegrees(-4);
        DrawDrone(canvas, paint);
    }

    static void DrawSky(SKCanvas canvas, SKPaint paint)
    {
        using var dusk = SKShader.CreateLinearGradient(new(0, 0), new(0, HorizonY),
            [zenith, new(0xff4a4a5e), haze, horizon], [0, 0.45f, 0.78f, 1], SKShaderTileMode.Clamp);
        paint.Shader = dusk;
        // Clamp carries the horizon's colour on below HorizonY. The farthest ridge can dip to
        // about 740 + 66 * 0.68 = 785, so a sky down to 790 leaves no gap.
        canvas.DrawRect(0, 0, Width, HorizonY + 60, paint);
        DrawGlow(canvas, paint, sun, 560, 230, light.Alpha(0.75f));
        paint.Color = new(0xfffff1d2);
        canvas.DrawCircle(sun, 30, paint);
    }

    /// <summary>Draws long thin clouds, lit from below near the sun.</summary>
    static void DrawClouds(SKCanvas canvas, SKPaint paint)
    {
        var random = new Random(12);
        for (var i = 0; i < 26; i++)
        {
            var centre = new SKPoint(random.Next(Width), HorizonY - 110 - random.Next(190));
            var length = random.Next(120, 360);
            var lit = MathF.Max(0, 1 - SKPoint.Distance(centre, sun) / 900);
            DrawGlow(canvas, paint, centre, length, random.Next(4, 13), Look.Mix(new(0xff5a4a5c), light, lit).Alpha(0.5f));
        }
    }

    static void DrawGlow(SKCanvas canvas, SKPaint paint, SKPoint centre, float width, float height, SKColor colour)
    {
        // The gradient is a circle of radius 1 at the origin that the matrix stretches into an
        // oval, so width and height are radii.
        using var fading = SKShader.CreateRadialGradient(default, 1, [colour, colour.Alpha(0.22f), colour.Alpha(0)],
            [0, 0.45f, 1], SKShaderTileMode.Clamp, SKMatrix.CreateScaleTranslation(width, height, centre.X, centre.Y));
        paint.Shader = fading;
        canvas.DrawOval(centre.X, centre.Y, width, height, paint);
        paint.Shader = null;
    }

    /// <summary>Hills with mist at their feet; the farther ones drown in haze, the nearest is a dark ground for the game's name.</summary>
    static void DrawRidge(SKCanvas canvas, SKPaint paint, int ridge)
    {
        var foot = HorizonY + 10 + 47 * ridge;
        var height = 66 - 6 * ridge;
        var isNearest = ridge == Ridges - 1;
        var bottom = isNearest ? Height : foot + 110;   // the next ones cover the rest
        using var outline = new SKPathBuilder();
        outline.MoveTo(0, bottom);
        for (var x = 0; x <= Width; x += 6)
        {
            // The main peaks are 430 pixels apart on ridge 0 and 790 on ridge 4, so nearer hills
            // are broader; 3.7 * ridge keeps their peaks from lining up.
            var phase = x / (430f + 90 * ridge) + 3.7f * ridge;
            var rise = GetPeakHeight(phase) + 0.45f * GetPeakHeight(2.7f * phase + 0.3f) + 0.18f * GetPeakHeight(7.3f * phase) + 0.06f * GetPeakHeight(19 * phase);
            outline.LineTo(x, foot - height * rise);
        }

        outline.LineTo(Width, bottom);
        using var hills = outline.Detach();
        var rock = Look.Mix(haze, foreground, (ridge + 1f) / Ridges);
        using var mist = SKShader.CreateLinearGradient(new(0, foot - height), new(0, foot + 50),
            [rock, isNearest ? rock : Look.Mix(rock, haze, 0.3f)], SKShaderTileMode.Clamp);
        // Skia multiplies a shader by the paint's alpha, so this colour matters even under the
        // mist: it replaces the translucent one that the lamps leave before the nearest ridge.
        paint.Color = rock;
        paint.Shader = mist;
        canvas.DrawPath(hills, paint);
        paint.Shader = null;
    }

    /// <summary>
    /// A wave with a sharp crest of 1 at whole numbers, and valleys half way between that the sine
    /// makes uneven: 0.25 gives about 0.42, 0.5 about -0.3. It stays between -0.4 and 1.
    /// </summary>
    static float GetPeakHeight(float x) => 1 - 2 * MathF.Abs(x - MathF.Round(x)) * (1 + 0.4f * MathF.Sin(1.7f * x));

    /// <summary>The town's first lamps, down in the valley.</summary>
    static void DrawTown(SKCanvas canvas, SKPaint paint)
    {
        var random = new Random(3);
        // The difference of two random numbers gathers the lamps near the middle and stays within
        // reach, so their alpha lies between 0.3 and 1.
        float Around(float middle, float reach) => middle + reach * (random.NextSingle() - random.NextSingle());

        DrawGlow(canvas, paint, town, 190, 40, horizon.Alpha(0.25f));
        for (var i = 0; i < 90; i++)
        {
            paint.Color = light.Alpha(Around(0.65f, 0.35f));
            canvas.DrawRect(Around(town.X, 150), Around(town.Y, 14), 3, 2, paint);
        }
    }

    /// <summary>Draws the drone from the front, with its nose at the origin. The last light touches it from below.</summary>
    static void DrawDrone(SKCanvas canvas, SKPaint paint)
    {
        // The body is drawn twice, the dark one 2.5 pixels higher, so only a thin bright rim
        // remains along the lower edges.
        paint.Color = horizon;
        DrawBody(canvas, paint);
        canvas.Translate(0, -2.5f);
        paint.Color = foreground;
        DrawBody(canvas, paint);
        paint.Color = Look.Amber;
        canvas.DrawCircle(0, 62, 6, paint);
    }

    static void DrawBody(SKCanvas canvas, SKPaint paint)
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Save();
            // Corners are given for the right half only; a scale of -1 mirrors them for the left.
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
