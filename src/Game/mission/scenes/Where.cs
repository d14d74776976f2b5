using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// Spots on the map: names that the plan gives them, or metres east and south of the middle, and above the ground.
/// "gate", ["gate", "yard"], [40, -12], [40, -12, 25] or [[40, -12], [52, 0]].
[JsonConverter(typeof(Reader))]
public sealed record Where(string[] Names, Vector3[] Points)
{
    sealed class Reader : JsonConverter<Where>
    {
        public override Where Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var value = JsonElement.ParseValue(ref reader);
            var all = value.ValueKind == JsonValueKind.Array && value.EnumerateArray().All(part => part.ValueKind != JsonValueKind.Number)
                ? value.EnumerateArray().ToList()
                : [value];
            return new(
                [.. all.Where(one => one.ValueKind == JsonValueKind.String).Select(one => one.GetString()!)],
                [.. all.Where(one => one.ValueKind != JsonValueKind.String).Select(Point)]);
        }

        static Vector3 Point(JsonElement value) => value.ValueKind == JsonValueKind.Array
            && value.EnumerateArray().All(part => part.ValueKind == JsonValueKind.Number)
            && value.EnumerateArray().Select(part => part.GetSingle()).ToArray() is [var east, var south, .. var above] && above.Length < 2
                ? new(east, above.FirstOrDefault(), south)
                : throw new JsonException($"{value.GetRawText()} is no spot: write a name, [east, south] or [east, south, above].");

        public override void Write(Utf8JsonWriter writer, Where value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
