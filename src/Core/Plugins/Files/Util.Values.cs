using System.ComponentModel;
using System.Reflection;

namespace HVPlugins;

/// <summary>Parses values. A text that can't be parsed gives the default.</summary>
public static partial class Util
{
    public static int ConvertStringToInt(string? value, int defaultValue) =>
        int.TryParse(value, invariant, out var number) ? number : LogAndGetDefault(value, defaultValue);

    public static long ConvertStringToLong(string? value, long defaultValue) =>
        long.TryParse(value, invariant, out var number) ? number : LogAndGetDefault(value, defaultValue);

    public static T? ConvertStringTo<T>(string? value, T? defaultValue)
    {
        if (string.IsNullOrEmpty(value))
            return defaultValue;

        try
        {
            return (T?)TypeDescriptor.GetConverter(typeof(T)).ConvertFromInvariantString(value);
        }
        catch (Exception error) when (error is ArgumentException or FormatException or NotSupportedException)
        {
            return LogAndGetDefault(value, defaultValue);
        }
    }

    /// <summary>The member of that exact name or number, else the one with the value 0.</summary>
    public static T ParseEnum<T>(string? value) where T : struct, Enum =>
        Enum.TryParse<T>(value, out var member) ? member : LogAndGetDefault<T>(value, default);

    static T? LogAndGetDefault<T>(string? value, T? defaultValue)
    {
        if (!string.IsNullOrEmpty(value))
            HVPluginsLogs.Log($"Util->>'{value}' is no {typeof(T).Name}");

        return defaultValue;
    }

    /// <summary>What the member's [Description] says.</summary>
    public static string? GetDescription(Enum value) => value.GetType().GetField(value.ToString())
        ?.GetCustomAttribute<DescriptionAttribute>()?.Description;

    /// <summary>Calls a static method by its name, and returns the answer as a text.</summary>
    public static string? CallFunction(Type classType, string functionName) =>
        Try($"Can't call {classType}.{functionName}", null,
            () => classType.GetMethod(functionName, [])!.Invoke(null, null)?.ToString());
}
