namespace Engine.Desktop;

/// <summary>
/// What surfaces look like close up: squares of 4 m that repeat, one for each Surface.
/// They hold factors for the model's own colour; 1 leaves it as it is.
/// </summary>
static class SurfacePatterns
{
    public const int Size = 256;
    public static readonly int Count = Enum.GetValues<Surface>().Length;

    /// <summary>Factors up to 2, as bytes.</summary>
    public static byte[] Make()
    {
        var pixels = new byte[Size * Size * 4 * Count];
        Parallel.For(0, Size * Count, row =>
        {
            var surface = (Surface)(row / Size);
            var y = row % Size;
            for (var x = 0; x < Size; x++)
            {
                var factor = Factor(surface, (x + 0.5f) / Size, (y + 0.5f) / Size, x, y) * 128;
                var index = (row * Size + x) * 4;
                pixels[index] = (byte)Math.Clamp(factor.X, 0, 255);
                pixels[index + 1] = (byte)Math.Clamp(factor.Y, 0, 255);
                pixels[index + 2] = (byte)Math.Clamp(factor.Z, 0, 255);
                pixels[index + 3] = 255;
            }
        });
        return pixels;
    }

    static Vector3 Factor(Surface surface, float u, float v, int x, int y)
    {
        var seed = (int)surface * 7;
        var broad = Noise.FractalNoise(u, v, period: 4, octaves: 5, seed: seed);
        var fine = Noise.FractalNoise(u, v, period: 24, octaves: 3, seed: seed + 3);
        return surface switch
        {
            Surface.Paint => new((0.9f + 0.2f * broad) * (1 - 0.18f * Noise.SmoothStep(0.62f, 0.75f, fine))),
            Surface.Plaster => Plaster(u, v, broad, fine),
            Surface.Concrete => new(Concrete(u, v, broad)),
            Surface.Tiles => new(Tiles(u, v, broad)),
            Surface.Corrugated => Corrugated(u, v, broad),
            Surface.Gravel => new((0.78f + 0.44f * broad) * (0.9f + 0.2f * Noise.Hash(x, y, 4))
                * (1 - 0.25f * Noise.SmoothStep(0.58f, 0.66f, fine * 0.4f + broad * 0.6f))),
            Surface.Leaf => new(0.72f + 0.56f * fine),
            Surface.Camouflage => Camouflage(u, v) * (0.88f + 0.24f * fine),
            Surface.Rock => new((0.6f + 0.8f * broad) * (0.8f + 0.4f * fine)),
            Surface.Wood => new(Wood(u, v)),
            Surface.Brick => new(Brick(u, v)),
            Surface.Snow => new(0.94f + 0.1f * broad),
            Surface.Rust => new(0.7f + 0.6f * broad),
            Surface.Fabric => new(0.86f + 0.28f * broad),
            _ => Vector3.One,
        };
    }

    static Vector3 Plaster(float u, float v, float broad, float fine)
    {
        var wall = new Vector3(0.86f + 0.28f * broad);
        wall = Vector3.Lerp(wall, new(0.72f, 0.62f, 0.52f), Noise.SmoothStep(0.60f, 0.64f, broad * 0.7f + fine * 0.3f) * 0.75f);
        var streaks = Noise.SmoothStep(0.5f, 0.8f, Noise.ValueNoise(u * 40, v * 2.5f, period: 40, seed: 77));
        return wall * (1 - 0.22f * streaks * Noise.SmoothStep(0.3f, 0.9f, broad));
    }

    static float Concrete(float u, float v, float broad)
    {
        var joint = Fraction(u * 2) < 0.025f || Fraction(v * 2) < 0.025f ? 0.68f : 1;
        return (0.85f + 0.3f * broad) * joint * (1 - 0.2f * Noise.SmoothStep(0.6f, 0.8f, Noise.ValueNoise(u * 30, v * 3, period: 30, seed: 5)));
    }

    static float Tiles(float u, float v, float broad)
    {
        var row = (int)(v * 10);
        var along = u * 16 + row % 2 * 0.5f;
        return (0.72f + 0.42f * Fraction(v * 10)) * (0.82f + 0.2f * MathF.Sin(Fraction(along) * 3.14f))
            * (0.82f + 0.36f * Noise.Hash((int)along % 16, row, 3)) * (0.85f + 0.3f * broad);
    }

    static Vector3 Corrugated(float u, float v, float broad)
    {
        var sheet = new Vector3(0.82f + 0.3f * (0.5f + 0.5f * MathF.Sin(u * MathF.Tau * 14)));
        var rust = Vector3.Lerp(sheet, new(0.85f, 0.55f, 0.38f), Noise.SmoothStep(0.62f, 0.74f, broad) * 0.6f);
        return Fraction(v * 2) < 0.015f ? rust * 0.7f : rust;
    }

    static Vector3 Camouflage(float u, float v)
    {
        if (Noise.FractalNoise(u, v, period: 3, octaves: 2, seed: 91) > 0.56f)
            return new(0.62f, 0.66f, 0.60f);

        return Noise.FractalNoise(u, v, period: 3, octaves: 2, seed: 95) > 0.58f ? new(1.22f, 1.12f, 0.95f) : Vector3.One;
    }

    static float Wood(float u, float v)
    {
        var plank = Fraction(u * 16) < 0.1f ? 0.6f : 0.88f + 0.3f * Noise.Hash((int)(u * 16), 0, 9);
        return plank * (0.85f + 0.3f * Noise.ValueNoise(u * 64, v * 4, period: 64, seed: 6));
    }

    static float Brick(float u, float v)
    {
        var row = MathF.Floor(v * 32);
        var along = u * 12 + row % 2 * 0.5f;
        return Fraction(v * 32) < 0.18f || Fraction(along) < 0.07f ? 0.75f : 0.85f + 0.35f * Noise.Hash((int)along % 12, (int)row, 2);
    }

    static float Fraction(float value) => value - MathF.Floor(value);
}
