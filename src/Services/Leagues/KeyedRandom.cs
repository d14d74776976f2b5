using System.Globalization;

namespace Services;

/// <summary>
/// Random numbers that depend only on their key, so that all programs get the same. A key is made of parts. Keys that begin alike
/// can share the beginning, which is then computed once. The hash is FNV-1a; the final mixing is that of MurmurHash3.
/// </summary>
readonly struct KeyedRandom
{
    readonly ulong state;

    KeyedRandom(ulong state) => this.state = state;

    public static KeyedRandom FromKey(string first) => new KeyedRandom(14695981039346656037).Add(first);

    KeyedRandom Add(ReadOnlySpan<char> part)
    {
        var hash = state;
        foreach (var letter in part)
            hash = (hash ^ letter) * 1099511628211;

        return new(hash);
    }

    /// <summary>Adds a part to the key. A part can't contain "|", which separates them.</summary>
    public KeyedRandom this[string part] => Add("|").Add(part);

    public KeyedRandom this[int part]
    {
        get
        {
            Span<char> digits = stackalloc char[12];
            part.TryFormat(digits, out var length, provider: CultureInfo.InvariantCulture);
            return Add("|").Add(digits[..length]);
        }
    }

    /// <summary>A random number from 0 to 1.</summary>
    public double Uniform
    {
        get
        {
            var hash = (state ^ (state >> 33)) * 0xff51afd7ed558ccd;
            hash = (hash ^ (hash >> 33)) * 0xc4ceb9fe1a85ec53;
            return ((hash ^ (hash >> 33)) >> 11) / (double)(1L << 53);
        }
    }

    /// <summary>Normally distributed, with the mean 0 and the deviation 1.</summary>
    public double Gaussian => Normal.Inverse(Math.Clamp(Uniform, 1e-9, 1 - 1e-9));
}
