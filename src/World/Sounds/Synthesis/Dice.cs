namespace Kestrova.World.Sounds;

/// The chance of one take: it falls alike each time the take is made.
sealed class Dice(uint seed)
{
    uint state = (seed + 1) * 2654435769u | 1;

    /// 0 to 1.
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216f);
    }

    /// -1 to 1.
    public float Both() => Next() * 2 - 1;

    public double Between(double from, double to) => from + (to - from) * Next();

    /// A little more or less, so that no two takes are alike.
    public double About(double value, double percent) => value * (1 + Both() * percent / 100);

    public T Of<T>(params ReadOnlySpan<T> all) => all[(int)(Next() * all.Length) % all.Length];

    public uint Seed() => (uint)(Next() * 1e6);
}
