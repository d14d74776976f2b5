using System.Text.Json;

namespace Services;

/// Values by their keys, in the order in which they came.
sealed class RoomTable(int largest)
{
    readonly OrderedDictionary<string, JsonElement> values = [];
    int size;

    public IReadOnlyDictionary<string, JsonElement> Values => values;

    /// Null takes the key out. False when there is no room for the value.
    public bool Put(string key, JsonElement value)
    {
        var (isGone, isKnown) = (value.ValueKind == JsonValueKind.Null, values.TryGetValue(key, out var old));
        var change = (isGone ? 0 : key.Length + RoomValue.Size(value)) - (isKnown ? key.Length + RoomValue.Size(old) : 0);
        if (change > 0 && size + change > largest)
            return false;
        size += change;
        if (isGone)
            values.Remove(key);
        else
            values[key] = value.Clone();
        return true;
    }
}
