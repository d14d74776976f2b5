using System.Text.Json;

namespace Services;

/// The end of a countdown for the whole room: {"i":40000} by its clock, or {"t":"<MMCT>","st":5000,"l":35}, a start and the seconds from there.
static class RoomCountDown
{
    const int LongestSeconds = 150;

    /// Whether a countdown is short enough. A master could otherwise keep everybody waiting, even after another player leads.
    public static bool IsShort(JsonElement value, int now) =>
        (RoomValue.Int(value) ?? End(value)) is { } end && unchecked(end - now) <= LongestSeconds * 1000;

    static int? End(JsonElement value)
    {
        if (value.ValueKind != JsonValueKind.String || value.GetString()! is var text && !Fields.IsRecord(text))
            return null;
        var timer = JsonSerializer.Deserialize<JsonElement>(text);
        int? Whole(string field) => timer.ValueKind == JsonValueKind.Object && timer.TryGetProperty(field, out var number)
            && number.ValueKind == JsonValueKind.Number && number.TryGetInt32(out var whole) ? whole : null;
        return Whole("l") is <= LongestSeconds and var seconds ? unchecked(Whole("st") + seconds * 1000) : null;
    }
}
