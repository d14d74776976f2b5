using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>Reads a league's settings for its event. Numbers may come as texts.</summary>
static class EventWords
{
    /// <summary><paramref name="otherwise"/> if the value is missing or unreadable.</summary>
    public static double Number(this JsonMap data, string key, double otherwise) => Number(data.GetText(key), otherwise);

    public static double Number(string text, double otherwise) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : otherwise;

    public static int GetInt(this JsonMap data, string key, int otherwise)
    {
        if (int.TryParse(data.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            return number;

        return data.Has(key) ? 0 : otherwise;
    }

    /// <summary>Writes a number as it stands in tags and in the backend's scores.</summary>
    public static string Text(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>A number from the remote configuration; <paramref name="otherwise"/> unless it is positive.</summary>
    public static int Remote(string variable, int otherwise) =>
        int.TryParse(PluginsManager.GetVariableValue(variable), out var number) && number > 0 ? number : otherwise;
}
