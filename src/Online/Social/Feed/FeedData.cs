using Brevix;

namespace Kestrova;

/// <summary>Reads the data of a clan's news. Other players' games write it, so missing or unreadable values become empty.</summary>
static class FeedData
{
    /// <summary>The first object of a list.</summary>
    public static JsonMap? GetFirstMap(this JsonMap? map, string name) =>
        (map?.GetValueOrDefault(name) as List<object?>)?.FirstOrDefault() as JsonMap;

    /// <summary>In seconds since 1970.</summary>
    public static long GetTime(this JsonMap? map, string name) => map.GetMap(name).GetNumber("timestamp");

    public static ClanRole GetRole(this JsonMap? map, string name) => EnumName.Find<ClanRole>(map.GetText(name)) ?? ClanRole.none;

    /// <summary>The user name ("id") in the member with this name.</summary>
    public static string GetUserName(this JsonMap? map, string name) => map.GetMap(name).GetText("id");
}
