using System.Text.Encodings.Web;
using System.Text.Json;

namespace Services;

/// <summary>
/// One message of a client, read strictly: a JsonException ends the player's connection. src/Services/guide.md explains the kinds of messages and
/// their fields.
/// </summary>
readonly struct RoomMessage(JsonElement message)
{
    const int MaxShortTextLength = 64;

    static readonly JsonSerializerOptions jsonOptions = new()
    {
        Converters = { new ReceivedValueConverter() },
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    readonly JsonElement root = message.ValueKind == JsonValueKind.Object ? message : throw new JsonException("This is no message.");

    public static byte[] Write(object message) => JsonSerializer.SerializeToUtf8Bytes(message, jsonOptions);

    public static JsonElement ToValue(object value) => JsonSerializer.SerializeToElement(value, jsonOptions);

    /// <summary>A record in the form in which games put it into a value.</summary>
    public static string ToRecordText(object record) => JsonSerializer.Serialize(record, jsonOptions);

    /// <summary>Reads such a record as strictly as a message.</summary>
    public static RoomMessage Parse(JsonElement value) =>
        new(value.ValueKind == JsonValueKind.String ? JsonSerializer.Deserialize<JsonElement>(value.GetString()!) : default);

    /// <summary>Throws when a text holds half of a surrogate pair, which the others' games couldn't read.</summary>
    public static void Check(ReadOnlyMemory<byte> text, JsonElement message)
    {
        if (text.Span.IndexOf("\\ud"u8) >= 0 || text.Span.IndexOf("\\uD"u8) >= 0)
            JsonSerializer.SerializeToUtf8Bytes(message);
    }

    public string Kind => Text("t");

    public string Text(string field) => root.TryGetProperty(field, out var value) && value.ValueKind == JsonValueKind.String
        ? value.GetString()! : throw new JsonException($"'{field}' is missing.");

    /// <summary>A text, cut to <see cref="MaxShortTextLength"/> letters. Honest ones are shorter.</summary>
    public string ShortText(string field)
    {
        var text = Text(field);
        return text.Length > MaxShortTextLength ? text[..MaxShortTextLength] : text;
    }

    public int Number(string field) => root.TryGetProperty(field, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number)
        ? number : throw new JsonException($"'{field}' is missing.");

    public bool Flag(string field, bool defaultValue = false) =>
        root.TryGetProperty(field, out var value) && value.ValueKind is JsonValueKind.True or JsonValueKind.False ? value.GetBoolean() : defaultValue;

    /// <summary>A table of values, empty when the field is missing.</summary>
    public Dictionary<string, JsonElement> Table(string field)
    {
        if (!root.TryGetProperty(field, out var table))
            return [];

        if (table.ValueKind != JsonValueKind.Object)
            throw new JsonException($"'{field}' is no table.");

        var values = new Dictionary<string, JsonElement>();
        foreach (var entry in table.EnumerateObject())
            values[entry.Name] = RoomValue.IsValid(entry.Value) ? entry.Value : throw new JsonException($"'{entry.Name}' is no value.");

        return values;
    }

    /// <summary>A field of any kind, as it came. Null when it is missing.</summary>
    public JsonElement? FindField(string field) => root.TryGetProperty(field, out var value) ? value : null;
}
