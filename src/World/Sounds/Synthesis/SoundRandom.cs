namespace Kestrova.World.Sounds;

/// <summary>Random numbers for one take, from an xorshift generator. The same seed gives the same sound.</summary>
sealed class SoundRandom(uint seed)
{
    uint state = (seed + 1) * 2654435769u | 1;

    /// <summary>0 to 1.</summary>
    public float NextSingle()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216f);
    }

    /// <summary>-1 to 1.</summary>
    public float NextSigned() => NextSingle() * 2 - 1;

    public double Between(double from, double to) => from + (to - from) * NextSingle();

    /// <summary>A little more or less, so that no two takes are alike.</summary>
    public double Vary(double value, double percent) => value * (1 + NextSigned() * percent / 100);

    public T Pick<T>(params ReadOnlySpan<T> all) => all[(int)(NextSingle() * all.Length) % all.Length];

    public uint NextSeed() => (uint)(NextSingle() * 1e6);

    /// <summary>Makes a seed of a name, by FNV-1a: unlike <see cref="string.GetHashCode()"/>, it is the same in each run.</summary>
    public static uint GetSeed(string name, uint start = 2166136261)
    {
        const uint Prime = 16777619;
        var hash = start;
        foreach (var letter in name)
            hash = (hash ^ letter) * Prime;

        return hash;
    }
}
