using System.ComponentModel;
using System.Reflection;

namespace HVPlugins;

/// Values from texts, with a default for texts that don't read.
public static partial class Util
{
    public static int ConvertStringToInt(string? value, int defaultValue) =>
        int.TryParse(value, plain, out var number) ? number : defaultValue;

    public static long ConvertStringToLong(string? value, long defaultValue) =>
        long.TryParse(value, plain, out var number) ? number : defaultValue;

    public static T? ConvertStringTo<T>(string? value, T? defaultValue) => string.IsNullOrEmpty(value)
        ? defaultValue
        : Try($"'{value}' is no {typeof(T).Name}", defaultValue,
            () => (T?)TypeDescriptor.GetConverter(typeof(T)).ConvertFromInvariantString(value));

    /// The member of that exact name or number, else the one with the value 0.
    public static T ParseEnum<T>(string value) where T : struct, Enum
    {
        if (Enum.TryParse<T>(value, out var member))
            return member;
        HVPluginsLogs.Log($"Util.ParseEnum()->>'{value}' is no {typeof(T).Name}");
        return default;
    }

    /// What the member's [Description] says.
    public static string? GetDescription(Enum value) => value.GetType().GetField(value.ToString())
        ?.GetCustomAttribute<DescriptionAttribute>()?.Description;

    /// The answer of a static method as a text.
    public static string? CallFunction(Type classType, string functionName) =>
        Try($"Can't call {classType}.{functionName}", null,
            () => classType.GetMethod(functionName, [])!.Invoke(null, null)?.ToString());
}
