using SkiaSharp;

namespace Kestrova.World;

/// <summary>The maps of the campaign, as an operator sees them: hills in lines of equal height, a river and a road.</summary>
[InitializedAtStart]
static class CampaignMaps
{
    const int Width = 1060;
    const int Height = 700;
    const int CellSize = 5;
    const int Columns = Width / CellSize + 2;
    const int Rows = Height / CellSize + 2;
    const float LowestContour = 0.2f;
    const float HighestContour = 0.85f;
    const float ContourInterval = 0.03f;

    static readonly SKColor ink = new(0xffe6e0c6);
    static readonly SKColor water = new(0xff6b9db5);

    static readonly PictureRecipe[] all =
    [
        new("Maps/Tier_1", Width, Height, canvas => Draw(canvas, 11, new(0xff2c3a36))),
        new("Maps/Tier_2", Width, Height, canvas => Draw(canvas, 29, new(0xff343b45))),
        new("Maps/Tier_1_Free", Width, Height, canvas => Draw(canvas, 11, new(0xff4a6a3c), isFree: true)),
        new("Maps/Tier_2_Free", Width, Height, canvas => Draw(canvas, 29, new(0xff56705a), isFree: true)),
    ];

    /// <summary>Free land is green, the sun rises over it, and there is light in its villages.</summary>
    static void Draw(SKCanvas canvas, int seed, SKColor ground, bool isFree = false)
    {
        var heights = new float[Columns, Rows];
        for (var y = 0; y < Rows; y++)
            for (var x = 0; x < Columns; x++)
                heights[x, y] = GetHeight(x * CellSize * 3.1f / Height, y * CellSize * 3.1f / Height, seed);

        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };
        DrawLand(canvas, heights, ground);
        if (isFree)
            DrawSunrise(canvas);

        DrawContours(canvas, paint, heights);
        DrawGrid(canvas, paint);
        DrawCurve(canvas, paint, seed, water.Alpha(0.75f), width: 11, startHeight: 0.62f, fall: 0.3f);
        DrawCurve(canvas, paint, seed + 5, Look.PrimaryText.Alpha(0.35f), width: 4, startHeight: 0.45f, fall: -0.35f);
        if (isFree)
            DrawVillages(canvas, seed);
    }

    static void DrawSunrise(SKCanvas canvas)
    {
        using var shader = SKShader.CreateRadialGradient(new(Width * 1.02f, Height * 0.28f), Width * 0.95f,
            [new SKColor(0xffffd27a).Alpha(0.5f), new SKColor(0xffff9d52).Alpha(0.16f), SKColors.Transparent], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, Width, Height, light);
    }

    static void DrawVillages(SKCanvas canvas, int seed)
    {
        const int Count = 9;
        const int Houses = 7;
        var random = new Random(seed);
        using var lamp = new SKPaint { IsAntialias = true, Color = new SKColor(0xffffe2a0).Alpha(0.85f) };
        for (var village = 0; village < Count; village++)
        {
            var x = random.NextSingle() * Width;
            var y = random.NextSingle() * Height;
            for (var house = 0; house < Houses; house++)
                canvas.DrawCircle(x + random.Next(-22, 22), y + random.Next(-14, 14), 1.6f, lamp);
        }
    }

    static float GetHeight(float x, float y, int seed) =>
        0.68f * Noise.ValueNoise(x, y, 64, seed) + 0.25f * Noise.ValueNoise(x * 2.1f, y * 2.1f, 128, seed + 1)
        + 0.07f * Noise.ValueNoise(x * 4.3f, y * 4.3f, 256, seed + 2);

    /// <summary>Lighter towards the peaks, and lit from the top left.</summary>
    static void DrawLand(SKCanvas canvas, float[,] heights, SKColor ground)
    {
        using var land = new SKBitmap(Columns, Rows);
        for (var y = 0; y < Rows; y++)
            for (var x = 0; x < Columns; x++)
            {
                var slope = x > 0 && y > 0 ? (heights[x, y] - heights[x - 1, y - 1]) * 54 / CellSize : 0;
                var colour = Look.Mix(ground, SKColors.White, Math.Clamp(heights[x, y] * 0.22f - 0.05f, 0, 1));
                land.SetPixel(x, y, slope < 0
                    ? Look.Mix(colour, Look.NearBlack, Math.Clamp(-slope * 0.9f, 0, 0.5f))
                    : Look.Mix(colour, SKColors.White, Math.Clamp(slope * 0.35f, 0, 0.25f)));
            }

        using var picture = SKImage.FromBitmap(land);
        canvas.DrawImage(picture, SKRect.Create(Columns * CellSize, Rows * CellSize), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }

    /// <summary>Every fifth line is stronger.</summary>
    static void DrawContours(SKCanvas canvas, SKPaint paint, float[,] heights)
    {
        for (var line = 0; LowestContour + line * ContourInterval < HighestContour; line++)
        {
            using var builder = new SKPathBuilder();
            for (var y = 0; y < Rows - 1; y++)
                for (var x = 0; x < Columns - 1; x++)
                    AddContourSegment(builder, heights, x, y, LowestContour + line * ContourInterval);

            using var path = builder.Detach();
            var isStrong = line % 5 == 0;
            paint.Color = ink.Alpha(isStrong ? 0.5f : 0.24f);
            paint.StrokeWidth = isStrong ? 1.8f : 1.1f;
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Adds the part of a contour line that runs through one cell: it enters and leaves where the cell's edges have this height.</summary>
    static void AddContourSegment(SKPathBuilder path, float[,] heights, int x, int y, float level)
    {
        ReadOnlySpan<(int X, int Y)> corners = [(x, y), (x + 1, y), (x + 1, y + 1), (x, y + 1)];
        var isInside = false;
        for (var i = 0; i < 4; i++)
        {
            var from = corners[i];
            var to = corners[(i + 1) % 4];
            var fromHeight = heights[from.X, from.Y] - level;
            var toHeight = heights[to.X, to.Y] - level;
            if (fromHeight > 0 == toHeight > 0)   // the line doesn't cross this edge
                continue;

            var share = fromHeight / (fromHeight - toHeight);
            var point = new SKPoint((from.X + (to.X - from.X) * share) * CellSize, (from.Y + (to.Y - from.Y) * share) * CellSize);
            if (isInside)
                path.LineTo(point);
            else
                path.MoveTo(point);

            isInside = !isInside;
        }
    }

    static void DrawGrid(SKCanvas canvas, SKPaint paint)
    {
        paint.Color = ink.Alpha(0.13f);
        paint.StrokeWidth = 1;
        for (var x = 80; x < Width; x += 160)
            canvas.DrawLine(x, 0, x, Height, paint);

        for (var y = 80; y < Height; y += 160)
            canvas.DrawLine(0, y, Width, y, paint);
    }

    /// <summary>
    /// Draws a river or a road, winding from the left edge to the right one. <paramref name="startHeight"/> (0 is the top edge) and
    /// <paramref name="fall"/> are shares of the map's height.
    /// </summary>
    static void DrawCurve(SKCanvas canvas, SKPaint paint, int seed, SKColor colour, float width, float startHeight, float fall)
    {
        using var builder = new SKPathBuilder();
        for (var x = -20; x <= Width + 20; x += 20)
        {
            var wave = Noise.ValueNoise(x / 170f + 1, seed, 64, seed) - 0.5f;
            var point = new SKPoint(x, Height * (startHeight + fall * x / Width + 0.3f * wave));
            if (x < 0)
                builder.MoveTo(point);
            else
                builder.LineTo(point);
        }

        using var path = builder.Detach();
        paint.Color = colour;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
    }
}
