using System.Globalization;
using Brevix;

namespace Kestrova;

/// Reads what a league says of its event. Numbers may stand there as texts.
static class EventWords
{
    /// The other one when nothing is said, and whatever can't be read.
    public static double Number(this JsonMap data, string key, double otherwise) => Number(data.Said(key), otherwise);

    public static double Number(string text, double otherwise) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : otherwise;

    public static int Whole(this JsonMap data, string key, int otherwise) =>
        int.TryParse(data.Said(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : data.Has(key) ? 0 : otherwise;

    /// As tags and scores of the backend have it.
    public static string Text(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    /// A number that somebody set for all games; a bad one counts as none.
    public static int Remote(string variable, int otherwise) =>
        int.TryParse(PluginsManager.GetVariableValue(variable), out var number) && number > 0 ? number : otherwise;
}
