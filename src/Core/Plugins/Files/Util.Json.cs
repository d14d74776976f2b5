/*
 * Looks up a key in an already parsed JSON object and returns its value as the wanted type. The
 * getters differ on a value of another type: some convert it, others demand the exact type.
 */
using System.Globalization;

namespace HVPlugins;

/// <summary>Values of a parsed JSON object, with a default for absent ones.</summary>
public static partial class Util
{
    /// <summary>
    /// Shared with the date and value parsing of this class, so the player's locale can't change
    /// how "1.5" is read.
    /// </summary>
    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    /// <summary>
    /// A key that is present with null gives null, not the default.
    /// </summary>
    public static object? GetObjectFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, object? defaultValue) =>
        jsonData.TryGetValue(key, out var value) ? value : defaultValue;

    /// <summary>An empty text counts as absent.</summary>
    public static string? GetStringFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, string? defaultValue) =>
        GetValueFromDictonary(jsonData, key) is { Length: > 0 } text ? text : defaultValue;

    /// <summary>Throws for a value that isn't a number, like <see cref="GetFloatFromJson"/> and <see cref="GetLongFromJson"/>.</summary>
    public static int GetIntFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, int defaultValue) =>
        jsonData.TryGetValue(key, out var value) ? Convert.ToInt32(value, invariant) : defaultValue;

    /// <summary>
    /// Converts, so the text "2.5" gives 2.5; a null value gives 0.
    /// </summary>
    public static float GetFloatFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, float defaultValue) =>
        jsonData.TryGetValue(key, out var value) ? Convert.ToSingle(value, invariant) : defaultValue;

    /// <summary>
    /// Unboxes without converting: even a boxed int throws.
    /// </summary>
    public static long GetLongFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, long defaultValue) =>
        jsonData.TryGetValue(key, out var value) ? (long)value! : defaultValue;

    /// <summary>
    /// The text "true" or the number 1 gives the default.
    /// </summary>
    public static bool GetBoolFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, bool defaultValue) =>
        jsonData.TryGetValue(key, out var value) && value is bool flag ? flag : defaultValue;

    /// <summary>
    /// Numbers become text too: 1.5 gives "1.5".
    /// </summary>
    public static string? GetValueFromDictonary(IReadOnlyDictionary<string, object?> dict, string key) =>
        dict.GetValueOrDefault(key) is { } value ? Convert.ToString(value, invariant) : null;
}
