namespace Engine;

/// <summary>Random patterns that repeat without a seam and are the same every time.</summary>
public static class Noise
{
    /// <summary>0 to 1 for whole numbers.</summary>
    public static float Hash(int x, int y, int seed)
    {
        var n = (uint)(x * 374761393 + y * 668265263 + seed * 974634777);
        n = (n ^ n >> 13) * 1274126177;
        return ((n ^ n >> 16) & 65535) / 65535f;
    }

    /// <summary>Value noise: a random height at each whole number, smooth between them. Repeats after <paramref name="period"/> numbers.</summary>
    public static float ValueNoise(float x, float y, int period, int seed)
    {
        var i = (int)MathF.Floor(x);
        var j = (int)MathF.Floor(y);
        var u = Soft(x - i);
        var v = Soft(y - j);
        var i0 = Wrap(i, period);
        var i1 = Wrap(i + 1, period);
        var j0 = Wrap(j, period);
        var j1 = Wrap(j + 1, period);
        return float.Lerp(
            float.Lerp(Hash(i0, j0, seed), Hash(i1, j0, seed), u),
            float.Lerp(Hash(i0, j1, seed), Hash(i1, j1, seed), u), v);
    }

    /// <summary>Several octaves over a square from 0 to 1; <paramref name="period"/> is the number of the broadest hills along an edge.</summary>
    public static float FractalNoise(float u, float v, int period, int octaves, int seed)
    {
        var sum = 0f;
        var weight = 0.5f;
        var total = 0f;
        for (var octave = 0; octave < octaves; octave++, weight /= 2, period *= 2)
        {
            sum += weight * ValueNoise(u * period, v * period, period, seed + octave);
            total += weight;
        }

        return sum / total;
    }

    /// <summary>Hills and hollows around 0 that don't repeat within a landscape; one unit wide at the broadest.</summary>
    public static float Hills(float x, float z, int octaves, int seed)
    {
        var sum = 0f;
        var height = 0.5f;
        for (var octave = 0; octave < octaves; octave++, height /= 2, x *= 2, z *= 2)
            sum += height * (ValueNoise(x, z, 1 << 14, seed + octave) - 0.5f);

        return sum;
    }

    /// <summary>0 below <paramref name="from"/>, 1 above <paramref name="to"/>, smooth between.</summary>
    public static float SmoothStep(float from, float to, float value) => Soft(Math.Clamp((value - from) / (to - from), 0, 1));

    static float Soft(float t) => t * t * (3 - 2 * t);
    static int Wrap(int i, int period) => (i % period + period) % period;

    /// <summary>Grain of a camera: a square of grey dots.</summary>
    public static byte[] Grain(int size)
    {
        var random = new Random(5);
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < pixels.Length; i += 4)
            pixels.AsSpan(i, 3).Fill((byte)((random.Next(256) + random.Next(256)) / 2));

        return pixels;
    }
}
