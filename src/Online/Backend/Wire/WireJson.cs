using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Brevix;

/// <summary>
/// JSON as the backend needs it. Checksums cover the exact text, so the format is always the same: no spaces, every character outside
/// of ASCII escaped, and a decimal point in each fraction.
/// </summary>
public static class WireJson
{
    /// <summary>Null when the text is no JSON object.</summary>
    public static JsonMap? Read(string? text)
    {
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text ?? ""));
            reader.Read();
            var all = ReadValue(ref reader) as JsonMap;
            return reader.Read() ? null : all;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            return null;
        }
    }

    static object? ReadValue(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.Number => ReadNumber(ref reader),
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        JsonTokenType.StartObject => ReadMap(ref reader),
        JsonTokenType.StartArray => ReadList(ref reader),
        _ => null,
    };

    static object ReadNumber(ref Utf8JsonReader reader) =>
        !reader.ValueSpan.ContainsAny(".eE"u8) && reader.TryGetInt64(out var integer) ? (object)integer : reader.GetDouble();

    static JsonMap ReadMap(ref Utf8JsonReader reader)
    {
        var map = new JsonMap();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString()!;
            reader.Read();
            map[name] = ReadValue(ref reader);
        }

        return map;
    }

    static List<object?> ReadList(ref Utf8JsonReader reader)
    {
        var list = new List<object?>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(ReadValue(ref reader));

        return list;
    }

    /// <summary>A value as a text.</summary>
    public static string? TextOf(object? value) => value switch
    {
        null or string => (string?)value,
        double fraction => fraction.ToString("G15", CultureInfo.InvariantCulture),
        long or bool => Convert.ToString(value, CultureInfo.InvariantCulture),
        _ => Write(value),
    };

    public static string Write(object? value)
    {
        var text = new StringBuilder();
        Write(value, text);
        return text.ToString();
    }

    static void Write(object? value, StringBuilder output)
    {
        switch (value)
        {
            case null: output.Append("null"); break;
            case string text: Quote(text, output); break;
            case Guid id: Quote(id.ToString("N"), output); break;
            case bool truth: output.Append(truth ? "true" : "false"); break;
            case float or double: output.Append(FormatFraction((IFormattable)value)); break;
            case IDictionary map: Write(map, output); break;
            case IEnumerable list: Write(list, output); break;
            default: output.Append(Convert.ToString(value, CultureInfo.InvariantCulture)); break;
        }
    }

    static void Write(IDictionary map, StringBuilder output)
    {
        output.Append('{');
        foreach (DictionaryEntry member in map)
        {
            if (output[^1] != '{')
                output.Append(',');

            Write(member.Key, output);
            output.Append(':');
            Write(member.Value, output);
        }

        output.Append('}');
    }

    static void Write(IEnumerable list, StringBuilder output)
    {
        output.Append('[');
        foreach (var element in list)
        {
            if (output[^1] != '[')
                output.Append(',');

            Write(element, output);
        }

        output.Append(']');
    }

    static string FormatFraction(IFormattable number)
    {
        var text = number.ToString("R", CultureInfo.InvariantCulture);
        var exponent = text.IndexOf('E');
        return text.Contains('.') ? text : text.Insert(exponent < 0 ? text.Length : exponent, ".0");
    }

    static void Quote(string text, StringBuilder output)
    {
        output.Append('"');
        foreach (var letter in text)
            switch (letter)
            {
                case '"' or '\\': output.Append('\\').Append(letter); break;
                case '\b': output.Append("\\b"); break;
                case '\f': output.Append("\\f"); break;
                case '\n': output.Append("\\n"); break;
                case '\r': output.Append("\\r"); break;
                case '\t': output.Append("\\t"); break;
                case < ' ' or > '~': output.Append($"\\u{(int)letter:x4}"); break;
                default: output.Append(letter); break;
            }

        output.Append('"');
    }
}
