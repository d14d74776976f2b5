using System.Runtime.InteropServices;
using System.Text.Json;

namespace Services;

/// <summary>
/// The values that players share. Texts and flags are written as they are, numbers as a record that names their type: {"i":5}, or {"f":[1,2.5]} for a list.
/// </summary>
static class RoomValue
{
    public const int MaxTextBytes = 64 << 10;

    /// <summary>A place or a direction has three numbers. In memory, a list of short ones takes seven times the bytes that were sent.</summary>
    const int MaxNumbers = 100;

    public static bool IsValid(JsonElement value) => Size(value) <= MaxTextBytes && value.ValueKind switch
    {
        JsonValueKind.String or JsonValueKind.True or JsonValueKind.False or JsonValueKind.Null => true,
        JsonValueKind.Object => value.EnumerateObject().ToList() is [var kind] && IsNumeric(kind.Name, kind.Value),
        _ => false,
    };

    static bool IsNumeric(string kind, JsonElement value) => kind switch
    {
        "f" => value.ValueKind == JsonValueKind.Array && value.GetArrayLength() <= MaxNumbers && value.EnumerateArray().All(part => part.ValueKind == JsonValueKind.Number),
        _ when value.ValueKind != JsonValueKind.Number => false,
        "b" => value.TryGetByte(out _),
        "i" => value.TryGetInt32(out _),
        "l" => value.TryGetInt64(out _),
        "d" => true,
        _ => false,
    };

    public static int Size(JsonElement value) => JsonMarshal.GetRawUtf8Value(value).Length;

    /// <summary>The number in a record such as {"i":3}. Null when the value is something else.</summary>
    public static int? Int(JsonElement value) =>
        value.ValueKind == JsonValueKind.Object && value.TryGetProperty("i", out var number) && number.TryGetInt32(out var whole) ? whole : null;
}
