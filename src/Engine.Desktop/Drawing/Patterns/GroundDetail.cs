namespace Engine.Desktop;

/// <summary>
/// The ground close up: 9 m that repeat. Red is gravel and green grass, both already lit by the sun; blue and alpha
/// are soft noises.
/// </summary>
static class GroundDetail
{
    public const int Size = 512;
    public const float RepeatDistance = 9.09f;

    /// <summary>Under a lower sun sand would look like leather.</summary>
    const float MinSunHeight = 0.7f;

    public static byte[] Make(Vector3 toSun)
    {
        toSun = Vector3.Normalize(toSun with { Y = MathF.Max(toSun.Y, MinSunHeight) });
        var gravel = new float[Size * Size];
        var grass = new float[Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var u = (x + 0.5f) / Size;
                var v = (y + 0.5f) / Size;
                gravel[y * Size + x] = Noise.FractalNoise(u, v, period: 10, octaves: 6, seed: 1) * 1.2f
                    + MathF.Pow(Noise.FractalNoise(u, v, period: 46, octaves: 2, seed: 9), 3) * 1.1f;
                grass[y * Size + x] = Noise.FractalNoise(u, v, period: 22, octaves: 4, seed: 20)
                    + 0.6f * Noise.ValueNoise(u * 90, v * 60, period: 30, seed: 4) * Noise.ValueNoise(u * 60, v * 90, period: 30, seed: 5);
            }
        });
        AddPebbles(gravel);

        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var index = y * Size + x;
                var u = (x + 0.5f) / Size;
                var v = (y + 0.5f) / Size;
                pixels[index * 4] = Byte(128 * (Lit(gravel, x, y, 2.6f, toSun) * 0.6f + 0.4f) * (0.72f + 0.42f * gravel[index]));
                pixels[index * 4 + 1] = Byte(128 * (Lit(grass, x, y, 3, toSun) * 0.6f + 0.4f) * (0.55f + 0.72f * grass[index]));
                pixels[index * 4 + 2] = Byte(Noise.FractalNoise(u, v, period: 6, octaves: 4, seed: 40) * 255);
                pixels[index * 4 + 3] = Byte(Noise.FractalNoise(u, v, period: 6, octaves: 4, seed: 60) * 255);
            }
        });
        return pixels;
    }

    static void AddPebbles(float[] heights)
    {
        var random = new Random(3);
        for (var pebble = 0; pebble < 260; pebble++)
        {
            var centreX = random.Next(Size);
            var centreY = random.Next(Size);
            var radius = 1.5f + MathF.Pow(random.NextSingle(), 4) * 9;
            for (var y = (int)-radius; y <= radius; y++)
                for (var x = (int)-radius; x <= radius; x++)
                {
                    var square = (x * x + y * y) / (radius * radius);
                    if (square >= 1)
                        continue;

                    ref var height = ref heights[Wrap(centreY + y) * Size + Wrap(centreX + x)];
                    height = MathF.Max(height, 0.55f + radius * 0.05f * MathF.Sqrt(1 - square));
                }
        }
    }

    /// <summary>Light on a bumpy surface, 1 where it is flat.</summary>
    static float Lit(float[] heights, int x, int y, float bumps, Vector3 toSun)
    {
        var dx = heights[y * Size + Wrap(x + 1)] - heights[y * Size + Wrap(x - 1)];
        var dy = heights[Wrap(y + 1) * Size + x] - heights[Wrap(y - 1) * Size + x];
        var normal = Vector3.Normalize(new(-dx * bumps, 1, -dy * bumps));
        return Math.Clamp(Vector3.Dot(normal, toSun) / toSun.Y, 0, 2);
    }

    static int Wrap(int i) => (i + Size) % Size;
    static byte Byte(float value) => (byte)Math.Clamp(value, 0, 255);
}
