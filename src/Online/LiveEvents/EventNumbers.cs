using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>Reads a league's settings for its event. Numbers may come as texts.</summary>
static class EventNumbers
{
    /// <summary><paramref name="defaultValue"/> if the value is missing or unreadable.</summary>
    public static double GetNumber(this JsonMap data, string key, double defaultValue) => ParseNumber(data.GetText(key), defaultValue);

    public static double ParseNumber(string text, double defaultValue) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : defaultValue;

    /// <summary><paramref name="defaultValue"/> if the value is missing; 0 if it is unreadable.</summary>
    public static int GetInt(this JsonMap data, string key, int defaultValue)
    {
        if (int.TryParse(data.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            return number;

        return data.HasValue(key) ? 0 : defaultValue;
    }

    /// <summary>Writes a number as it stands in tags and in the backend's scores.</summary>
    public static string FormatNumber(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>A number from the remote configuration; <paramref name="defaultValue"/> unless it is positive.</summary>
    public static int GetRemoteNumber(string variable, int defaultValue) =>
        int.TryParse(PluginsManager.GetVariableValue(variable), out var number) && number > 0 ? number : defaultValue;
}
