using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>
/// Spots on the map: names that the plan gives them, or metres east and south of the middle, and above the ground.
/// "gate", ["gate", "yard"], [40, -12], [40, -12, 25] or [[40, -12], [52, 0]].
/// </summary>
[JsonConverter(typeof(Reader))]
public sealed record MapSpots((string? Name, Vector3 Point)[] Spots)
{
    public static MapSpots Middle => new([default]);

    public static MapSpots FromNames(params string[] names) => new([.. names.Select(name => ((string?)name, Vector3.Zero))]);

    sealed class Reader : JsonConverter<MapSpots>
    {
        public override MapSpots Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var value = JsonElement.ParseValue(ref reader);
            var isList = value.ValueKind == JsonValueKind.Array && !HoldsNumbers(value);
            JsonElement[] all = isList ? [.. value.EnumerateArray()] : [value];
            return new([.. all.Select(Spot)]);
        }

        static (string?, Vector3) Spot(JsonElement value) =>
            value.ValueKind == JsonValueKind.String ? (value.GetString(), default) : (null, Point(value));

        static bool HoldsNumbers(JsonElement list) => list.EnumerateArray().Any(element => element.ValueKind == JsonValueKind.Number);

        static Vector3 Point(JsonElement value) => Numbers(value) switch
        {
            [var east, var south] => new(east, 0, south),
            [var east, var south, var above] => new(east, above, south),
            _ => throw new JsonException(
                $"{value.GetRawText()} is no spot: write a name, [east, south] or [east, south, above]."),
        };

        static float[] Numbers(JsonElement value) =>
            value.ValueKind == JsonValueKind.Array && value.EnumerateArray().All(element => element.ValueKind == JsonValueKind.Number)
                ? [.. value.EnumerateArray().Select(element => element.GetSingle())]
                : [];

        public override void Write(Utf8JsonWriter writer, MapSpots value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
