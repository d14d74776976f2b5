using System.Globalization;
using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads records of layout files. Numbers may be written as texts there, and only 1 is yes.</summary>
static class LayoutRecord
{
    /// <summary>Metres. Physics has no place for what is further away.</summary>
    const float MaxCoordinate = 100_000;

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

    public static int AsInt(this JsonElement value, int defaultValue) => Utility.ParseStrToInt(value.AsText(), defaultValue);
    public static float AsFloat(this JsonElement value) => Utility.ParseStrToFloat(value.AsText(), 0);

    public static bool Has(this JsonElement record, string key) => record.TryGetProperty(key, out _);
    public static bool GetBool(this JsonElement record, string key) => record.GetInt(key, 0) == 1;
    public static int GetInt(this JsonElement record, string key, int defaultValue) => Utility.ParseStrToInt(record.Text(key), defaultValue);
    public static float GetFloat(this JsonElement record, string key, float defaultValue = 0) =>
        Utility.ParseStrToFloat(record.Text(key), defaultValue);
    public static T EnumValue<T>(this JsonElement record, string key, T defaultValue) where T : struct, Enum =>
        Utility.ParseEnum(defaultValue, record.Text(key));

    /// <summary>Null when there is no list of that name.</summary>
    public static JsonElement[]? GetItems(this JsonElement record, string key) =>
        record.TryGetProperty(key, out var value) ? value.GetItems() : null;

    public static JsonElement[]? GetItems(this JsonElement value) =>
        value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : null;

    /// <summary>The records in a list. Its other values are left out.</summary>
    public static IEnumerable<JsonElement> Records(this JsonElement record, string key) =>
        record.GetItems(key)?.Where(value => value.ValueKind == JsonValueKind.Object) ?? [];

    /// <summary>Throws for anything but a record: without that the rest of the file makes no sense.</summary>
    public static JsonElement RequireRecord(this JsonElement value) =>
        value.ValueKind == JsonValueKind.Object ? value : throw new InvalidDataException($"{value.GetRawText()} should be a record");

    public static Vector3 Vector(this JsonElement value)
    {
        if (value.GetItems() is not [var x, var y, var z])
            return default;

        var vector = new Vector3(x.AsFloat(), y.AsFloat(), z.AsFloat());
        return vector.Length() < MaxCoordinate
            ? vector
            : throw new InvalidDataException($"{value.GetRawText()} is out of this world");
    }

    public static Quaternion Rotation(this JsonElement value)
    {
        if (value.GetItems() is not [var x, var y, var z, var w])
            return Quaternion.Identity;

        var rotation = new Quaternion(x.AsFloat(), y.AsFloat(), z.AsFloat(), w.AsFloat());
        return rotation.Length() is > 0 and < float.PositiveInfinity
            ? rotation
            : throw new InvalidDataException($"{value.GetRawText()} is no rotation");
    }

    /// <summary>Red, green and blue. The fourth number, transparency, means nothing for what stands on the ground.</summary>
    public static Vector3 Colour(this JsonElement value) =>
        value.GetItems() is [var r, var g, var b, _] ? new(r.AsFloat(), g.AsFloat(), b.AsFloat()) : Vector3.One;

    /// <summary>The objects with the numbers that stand in a list. Numbers that nothing has are left out.</summary>
    public static List<SceneObject>? GetObjects(this JsonElement record, string key, List<SceneObject> objects) =>
        record.GetItems(key)?.Select(index => index.AsInt(-1)).Where(index => index >= 0 && index < objects.Count)
            .Select(index => objects[index]).ToList();

    /// <summary>The object that a reference names by its index and the number of its list. List 0 is the object that asks.</summary>
    public static SceneObject? GetObject(this JsonElement reference, SceneObject owner, List<SceneObject> destinations, List<SceneObject> spawns,
        List<SceneObject> nodes)
    {
        if (reference.GetItems() is not [var index, var list])
            return null;

        var objects = list.AsInt(-1) switch { 1 => destinations, 2 => spawns, 3 => nodes, 0 => null, _ => [] };
        return objects is null ? owner : objects.ElementAtOrDefault(index.AsInt(-1));
    }

    /// <summary>The templates of a list of paths. Paths that nothing has are left out.</summary>
    public static IEnumerable<Template> Templates(this JsonElement record, string key) =>
        record.GetItems(key)?.Select(path => Resources.Template(path.AsText())).OfType<Template>() ?? [];
}
