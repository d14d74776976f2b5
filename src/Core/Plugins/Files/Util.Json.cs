using System.Globalization;

namespace HVPlugins;

/// <summary>Values of a parsed JSON object, with a default for absent ones.</summary>
public static partial class Util
{
    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    public static object? GetObjectFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, object? defValue) =>
        jsonData.TryGetValue(key, out var value) ? value : defValue;

    /// <summary>An empty text counts as absent.</summary>
    public static string? GetStringFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, string? defValue) =>
        GetValueFromDictonary(jsonData, key) is { Length: > 0 } text ? text : defValue;

    /// <summary>Throws for a value that isn't a number, like <see cref="GetFloatFromJson"/> and <see cref="GetLongFromJson"/>.</summary>
    public static int GetIntFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, int defValue) =>
        jsonData.TryGetValue(key, out var value) ? Convert.ToInt32(value, invariant) : defValue;

    public static float GetFloatFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, float defValue) =>
        jsonData.TryGetValue(key, out var value) ? Convert.ToSingle(value, invariant) : defValue;

    public static long GetLongFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, long defValue) =>
        jsonData.TryGetValue(key, out var value) ? (long)value! : defValue;

    public static bool GetBoolFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, bool defValue) =>
        jsonData.TryGetValue(key, out var value) && value is bool flag ? flag : defValue;

    public static string? GetValueFromDictonary(IReadOnlyDictionary<string, object?> dict, string key) =>
        dict.GetValueOrDefault(key) is { } value ? Convert.ToString(value, invariant) : null;
}
