namespace Kestrova.World;

/// <summary>Random numbers that are the same for every picture of an effect. Its PCG generator costs next to nothing.</summary>
struct EffectRandom(int seed)
{
    uint state = (uint)seed * 747796405 + 2891336453;

    /// <summary>0 to 1.</summary>
    public float NextSingle()
    {
        state = state * 747796405 + 2891336453;
        var word = (state >> (int)((state >> 28) + 4) ^ state) * 277803737;
        return ((word >> 22 ^ word) & 0xffffff) / 16777216f;
    }

    public float Between(float from, float to) => from + (to - from) * NextSingle();

    /// <summary>-0.5 to 0.5.</summary>
    public float PlusMinusHalf() => NextSingle() - 0.5f;

    /// <summary>A unit vector whose Y is at least <paramref name="minHeight"/>: -1 gives all directions, 0 those above the ground.</summary>
    public Vector3 Direction(float minHeight = -1)
    {
        var y = Between(minHeight, 1);
        var (sin, cos) = MathF.SinCos(NextSingle() * MathF.Tau);
        var flat = MathF.Sqrt(1 - y * y);
        return new(flat * cos, y, flat * sin);
    }
}
