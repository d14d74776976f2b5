using System.Text.Json;

namespace Services;

/// Values by their keys, in the order in which they came.
sealed class RoomTable(int largest)
{
    readonly OrderedDictionary<string, JsonElement> values = [];

    public int Size { get; private set; }

    public IReadOnlyDictionary<string, JsonElement> Values => values;

    /// Null takes the key out. False when there is no room for the value.
    public bool Put(string key, JsonElement value)
    {
        var (isGone, isKnown) = (value.ValueKind == JsonValueKind.Null, values.TryGetValue(key, out var old));
        var change = (isGone ? 0 : key.Length + RoomValue.Size(value)) - (isKnown ? key.Length + RoomValue.Size(old) : 0);
        if (change > 0 && Size + change > largest)
            return false;
        Size += change;
        if (isGone)
            values.Remove(key);
        else
            values[key] = value.Clone();
        return true;
    }
}
