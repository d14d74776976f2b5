using System.Text.Json;

namespace Services;

/// Values by their keys, in the order in which they came. They take 'largest' bytes at most.
sealed class RoomTable(int largest)
{
    readonly OrderedDictionary<string, JsonElement> values = [];

    public int Largest => largest;
    public int Size { get; private set; }

    public IReadOnlyDictionary<string, JsonElement> Values => values;

    /// Sets a value; null removes the key. False when the table would become too large.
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
