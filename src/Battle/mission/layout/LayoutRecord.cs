using System.Globalization;
using System.Text.Json;

namespace Kestrova;

/// Reads records of layout files. Numbers may be written as texts there, and only 1 is yes.
static class LayoutRecord
{
    public static string? Text(this JsonElement record, string key) => record.TryGetProperty(key, out var value) ? value.AsText() : null;

    public static string AsText(this JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Number => value.GetDouble().ToString(CultureInfo.InvariantCulture),
        JsonValueKind.Null => "",
        JsonValueKind.True => "True",
        JsonValueKind.False => "False",
        _ => value.GetRawText(),
    };

    public static bool Flag(this JsonElement record, string key) => record.Whole(key, 0) == 1;
    public static int Whole(this JsonElement record, string key, int otherwise) => Utility.ParseStrToInt(record.Text(key), otherwise);
    public static float Number(this JsonElement record, string key, float otherwise = 0) =>
        Utility.ParseStrToFloat(record.Text(key), otherwise);
    public static T Named<T>(this JsonElement record, string key, T otherwise) where T : struct, Enum =>
        Utility.ParseEnum(otherwise, record.Text(key));

    /// None when there is no list of that name.
    public static JsonElement[]? Items(this JsonElement record, string key) =>
        record.TryGetProperty(key, out var value) ? value.Items() : null;

    public static JsonElement[]? Items(this JsonElement value) =>
        value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : null;

    /// The objects with the numbers that stand in a list. Numbers that nothing has are left out.
    public static List<SceneObject>? Picks(this JsonElement record, string key, List<SceneObject> from) =>
        record.Items(key)?.Select(index => Utility.ParseStrToInt(index.AsText(), -1)).Where(index => index >= 0 && index < from.Count)
            .Select(index => from[index]).ToList();
}
