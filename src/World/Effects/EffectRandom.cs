namespace Kestrova.World;

/// <summary>Random numbers that are the same for every picture of an effect. Its PCG generator costs next to nothing.</summary>
struct EffectRandom(int seed)
{
    uint state = (uint)seed * 747796405 + 2891336453;

    /// <summary>0 to 1.</summary>
    public float Next()
    {
        state = state * 747796405 + 2891336453;
        var word = (state >> (int)((state >> 28) + 4) ^ state) * 277803737;
        return ((word >> 22 ^ word) & 0xffffff) / 16777216f;
    }

    public float Between(float from, float to) => from + (to - from) * Next();

    /// <summary>A random number around 0, up to half a unit to both sides.</summary>
    public float Offset() => Next() - 0.5f;

    /// <summary><paramref name="lowest"/> is the least height of the unit vector: -1 gives all directions, 0 those above the ground.</summary>
    public Vector3 Direction(float lowest = -1)
    {
        var y = Between(lowest, 1);
        var (sin, cos) = MathF.SinCos(Next() * MathF.Tau);
        var flat = MathF.Sqrt(1 - y * y);
        return new(flat * cos, y, flat * sin);
    }
}
