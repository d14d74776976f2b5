using System.Text.Json;

namespace Services;

/// <summary>Values by their keys, in the order in which they came. Together they may have <paramref name="maxBytes"/> bytes.</summary>
sealed class RoomTable(int maxBytes)
{
    readonly OrderedDictionary<string, JsonElement> values = [];

    public int MaxBytes => maxBytes;
    public int Size { get; private set; }

    public IReadOnlyDictionary<string, JsonElement> Values => values;

    /// <summary>
    /// Sets a value; null removes the key. False when the table would become too large. The room's own values and scores ignore the limit: a match
    /// needs them, even if somebody has filled the table.
    /// </summary>
    public bool TryPut(string key, JsonElement value, bool ignoresLimit = false)
    {
        var isGone = value.ValueKind == JsonValueKind.Null;
        var isKnown = values.TryGetValue(key, out var old);
        var change = (isGone ? 0 : key.Length + RoomValue.Size(value)) - (isKnown ? key.Length + RoomValue.Size(old) : 0);
        if (change > 0 && !ignoresLimit && Size + change > maxBytes)
            return false;

        Size += change;
        if (isGone)
            values.Remove(key);
        else
            values[key] = value.Clone();

        return true;
    }
}
