using System.Text;

namespace Services;

/// <summary>Cleans names and short lines before others read them.</summary>
static class Names
{
    public const int MinLength = 3;
    public const int MaxLength = 30;

    /// <summary>The name without characters that break the line or turn its direction, and cut off where it is too long.</summary>
    public static string Sanitize(string name, int maxLength = MaxLength) =>
        string.Concat(name.EnumerateRunes().Where(rune => !IsUnsafe(rune)).Take(maxLength));

    static bool IsUnsafe(Rune rune) => Rune.IsControl(rune)
        || rune.Value is 0x2028 or 0x2029 or 0x61C or 0x200E or 0x200F or (>= 0x202A and <= 0x202E) or (>= 0x2066 and <= 0x2069);
}
