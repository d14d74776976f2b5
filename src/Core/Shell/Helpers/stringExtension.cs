using System.Globalization;
using SkiaSharp;

namespace Kestrova;

/// <summary>Values written as texts in data files. A text that can't be read is false or 0.</summary>
public static class stringExtension
{
    public static bool ToBool(this string? source) => bool.TryParse(source, out var value) && value;

    public static float ToFloat(this string? source) =>
        float.TryParse(source, NumberStyles.Any, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>"1 2.5 3"; missing parts are 0.</summary>
    public static Vector3 ToVector(this string source)
    {
        var parts = source.Split(' ');
        return new(Part(0), Part(1), Part(2));

        float Part(int index) => parts.ElementAtOrDefault(index).ToFloat();
    }

    /// <summary>"#ffb23e"; white for a text that can't be read.</summary>
    public static SKColor ToColor(this string? source) => Look.ParseColour(source) ?? SKColors.White;

    /// <summary>Reads the text as the type says. Null for an object, which can't be written as a text.</summary>
    public static object? ToFieldValue(this string? source, FieldType type) => type switch
    {
        FieldType.BOOL => source.ToBool(),
        FieldType.INT => Utility.ParseStrToInt(source, 0),
        FieldType.FLOAT => source.ToFloat(),
        FieldType.COLOR => source.ToColor(),
        FieldType.VECTOR3 => (source ?? "").ToVector(),
        FieldType.STRING => source,
        _ => null,
    };

    public static Type? ToType(this string? source) => TypeExtension.GetType(source);

    /// <summary>Whole seconds since a moment in UTC; negative for a moment to come.</summary>
    public static long SecondsPased(this string? time) => DateTime.TryParse(time, CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var moment)
        ? (long)(DateTime.UtcNow - moment).TotalSeconds
        : 0;
}
