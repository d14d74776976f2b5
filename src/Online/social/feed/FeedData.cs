using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>Reads the data of clan news. Other players' games write them, so missing or unreadable values become empty.</summary>
static class FeedData
{
    public static JsonMap? Part(this JsonMap? from, string name) => from?.GetValueOrDefault(name) as JsonMap;

    /// <summary>The first object of a list.</summary>
    public static JsonMap? First(this JsonMap? from, string name) =>
        (from?.GetValueOrDefault(name) as List<object?>)?.FirstOrDefault() as JsonMap;

    public static string Said(this JsonMap? from, string name) => WireJson.TextOf(from?.GetValueOrDefault(name)) ?? "";

    public static long Number(this JsonMap? from, string name) => long.TryParse(from.Said(name), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>In seconds since 1970.</summary>
    public static long Time(this JsonMap? from, string name) => from.Part(name).Number("timestamp");

    public static ClanRole Role(this JsonMap? from, string name) => EnumName.Find<ClanRole>(from.Said(name)) ?? ClanRole.none;

    /// <summary>The user name of a person.</summary>
    public static string Name(this JsonMap? from, string name) => from.Part(name).Said("id");
}
