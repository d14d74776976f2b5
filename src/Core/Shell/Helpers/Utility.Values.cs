using System.Globalization;

namespace Kestrova;

/// <summary>Values from the texts of data files. What can't be read gives the caller's default.</summary>
public static partial class Utility
{
    const NumberStyles DecimalStyle = NumberStyles.Float | NumberStyles.AllowThousands;

    public static int ParseStrToInt(string? text, int defaultValue) =>
        int.TryParse(text, out var value) ? value : defaultValue;

    public static long ParseStrToLong(string? text, long defaultValue) =>
        long.TryParse(text, out var value) ? value : defaultValue;

    public static long ParseStrToInt64(string? text, long defaultValue) => ParseStrToLong(text, defaultValue);

    public static float ParseStrToFloat(string? text, float defaultValue) =>
        float.TryParse(text, DecimalStyle, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static double ParseStrToDouble(string? text, double defaultValue) =>
        double.TryParse(text, DecimalStyle, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static bool ParseStrToBool(string? text) => bool.TryParse(text, out var value) && value;

    /// <summary>Reads a member by its name in any letter case, or by its number.</summary>
    public static T ParseEnum<T>(T defaultValue, string? text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : defaultValue;

    /// <summary>Reads the month before the day. Throws for a text that can't be read.</summary>
    public static DateTime ParseDateTime(string text) => DateTime.Parse(text);
    public static TimeSpan ParseTimeSpan(string text) => TimeSpan.Parse(text);
}
