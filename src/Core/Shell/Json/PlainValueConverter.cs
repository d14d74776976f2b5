using System.Text.Json;
using System.Text.Json.Serialization;
using Json = System.Text.Json.JsonSerializer;

namespace Kestrova;

/// <summary>Reads values whose type isn't declared: as a text, long, double, bool, list or dictionary.</summary>
sealed class PlainValueConverter : JsonConverter<object>
{
    public override object? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString(),
            JsonTokenType.Number => reader.TryGetInt64(out var integer) ? integer : (object)reader.GetDouble(),
            JsonTokenType.True => true,
            JsonTokenType.False => false,
            JsonTokenType.StartArray => Json.Deserialize<List<object?>>(ref reader, options),
            JsonTokenType.StartObject => Json.Deserialize<Dictionary<string, object?>>(ref reader, options),
            _ => null,
        };

    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
    {
        if (value.GetType() != typeof(object))
            Json.Serialize(writer, value, value.GetType(), options);
        else
            writer.WriteRawValue("{}");
    }
}
