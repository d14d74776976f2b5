using System.Globalization;

namespace Services;

/// Numbers that depend on nothing but their key, so that all programs come to the same. A key is made of parts; what several have
/// in common is read once.
readonly struct KeyedRandom
{
    readonly ulong state;

    KeyedRandom(ulong state) => this.state = state;

    public static KeyedRandom Of(string first) => new KeyedRandom(14695981039346656037).Add(first);

    KeyedRandom Add(ReadOnlySpan<char> part)
    {
        var hash = state;
        foreach (var letter in part)
            hash = (hash ^ letter) * 1099511628211;
        return new(hash);
    }

    /// Of small letters and digits.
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

    /// From 0 to 1.
    public double Unit
    {
        get
        {
            var hash = (state ^ state >> 33) * 0xff51afd7ed558ccd;
            hash = (hash ^ hash >> 33) * 0xc4ceb9fe1a85ec53;
            return ((hash ^ hash >> 33) >> 11) / (double)(1L << 53);
        }
    }

    /// The same as a normal number.
    public double Bell => Normal.Inverse(Math.Clamp(Unit, 1e-9, 1 - 1e-9));
}
