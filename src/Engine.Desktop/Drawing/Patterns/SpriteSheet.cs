namespace Engine.Desktop;

/// <summary>
/// Four sprites in a square: two puffs of smoke, a ball of light, a beam. Red is density; green and blue tell which way
/// the surface looks, so that smoke is lit from the sun's side.
/// </summary>
static class SpriteSheet
{
    public const int Size = 256;
    const int SpriteSize = Size / 2;

    /// <summary>Puffs are transparent beyond this, so that <see cref="ParticleLayer"/> can cut their squares there.</summary>
    const float PuffRadius = 0.86f;

    /// <summary>How strongly lumps in the smoke catch the light.</summary>
    const float LumpStrength = 2f;

    public static byte[] Make()
    {
        var density = new float[Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
                density[y * Size + x] = Math.Clamp(Density(x / SpriteSize + y / SpriteSize * 2, GetCoordinate(x), GetCoordinate(y)), 0, 1);
        });

        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var index = (y * Size + x) * 4;
                var slopeX = -(density[GetNeighbourIndex(x, 2, y, 0)] - density[GetNeighbourIndex(x, -2, y, 0)]) * LumpStrength + GetCoordinate(x) * 0.55f;
                var slopeY = -(density[GetNeighbourIndex(x, 0, y, 2)] - density[GetNeighbourIndex(x, 0, y, -2)]) * LumpStrength + GetCoordinate(y) * 0.55f;
                pixels[index] = (byte)(density[y * Size + x] * 255);
                pixels[index + 1] = (byte)Math.Clamp(128 + slopeX * 127, 0, 255);
                pixels[index + 2] = (byte)Math.Clamp(128 + slopeY * 127, 0, 255);
                pixels[index + 3] = 255;
            }
        });
        return pixels;
    }

    /// <summary>-1 to 1 within a sprite.</summary>
    static float GetCoordinate(int pixel) => (pixel % SpriteSize + 0.5f) / SpriteSize * 2 - 1;

    /// <summary>The place of a pixel's neighbour, which never lies in another sprite.</summary>
    static int GetNeighbourIndex(int x, int dx, int y, int dy) =>
        (y / SpriteSize * SpriteSize + Math.Clamp(y % SpriteSize + dy, 0, SpriteSize - 1)) * Size
        + x / SpriteSize * SpriteSize + Math.Clamp(x % SpriteSize + dx, 0, SpriteSize - 1);

    static float Density(int sprite, float u, float v)
    {
        var distance = MathF.Sqrt(u * u + v * v);
        return sprite switch
        {
            2 => MathF.Pow(MathF.Max(0, 1 - distance), 2.2f),
            3 => MathF.Exp(-u * u * 14) * Math.Clamp((1 - MathF.Abs(v)) * 5, 0, 1) * Math.Clamp((1 - MathF.Abs(u)) * 4, 0, 1),
            _ => Puff(sprite * 11, u, v, distance),
        };
    }

    static float Puff(int seed, float u, float v, float distance)
    {
        var x = u * 0.25f + 0.5f;
        var y = v * 0.25f + 0.5f;
        var edge = Math.Clamp((0.9f - distance - (Noise.FractalNoise(x, y, period: 7, octaves: 5, seed: 3 + seed) - 0.5f) * 1.5f) * 2.1f, 0, 1);
        return edge * edge * (3 - 2 * edge) * (0.72f + 0.5f * Noise.FractalNoise(x, y, period: 14, octaves: 4, seed: 33 + seed))
            * Math.Clamp((PuffRadius - distance) * 6, 0, 1);
    }
}
