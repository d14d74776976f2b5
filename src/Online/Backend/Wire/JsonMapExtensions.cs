using System.Globalization;

namespace Brevix;

/// <summary>Reads values that other players' games or a later version have written: missing and unreadable ones become empty.</summary>
static class JsonMapExtensions
{
    public static JsonMap? GetMap(this JsonMap? map, string name) => map?.GetValueOrDefault(name) as JsonMap;

    public static string GetText(this JsonMap? map, string name) => WireJson.TextOf(map?.GetValueOrDefault(name)) ?? "";

    public static long GetNumber(this JsonMap? map, string name) => long.TryParse(map.GetText(name), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
