using System.Text.Json;

namespace Services;

/// <summary>Values by their keys, in the order in which they came. Above <paramref name="maxBytes"/> bytes, the table takes only values that are owed.</summary>
sealed class RoomTable(int maxBytes)
{
    readonly OrderedDictionary<string, JsonElement> values = [];

    public int MaxBytes => maxBytes;
    public int Size { get; private set; }

    public IReadOnlyDictionary<string, JsonElement> Values => values;

    /// <summary>Sets a value; null removes the key. False when the table would become too large. A value that is owed always fits.</summary>
    public bool Put(string key, JsonElement value, bool isOwed = false)
    {
        var isGone = value.ValueKind == JsonValueKind.Null;
        var isKnown = values.TryGetValue(key, out var old);
        var change = (isGone ? 0 : key.Length + RoomValue.Size(value)) - (isKnown ? key.Length + RoomValue.Size(old) : 0);
        if (change > 0 && !isOwed && Size + change > maxBytes)
            return false;

        Size += change;
        if (isGone)
            values.Remove(key);
        else
            values[key] = value.Clone();

        return true;
    }
}
