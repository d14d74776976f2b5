using System.Text.Json;

namespace Services;

/// <summary>What is flown in a room. Matchmaking compares nothing else.</summary>
sealed record RoomKind(string Type, string SubType)
{
    /// <summary>Bytes of a value; a longer one counts as missing. Every search compares the values of all rooms.</summary>
    const int MaxValueBytes = 100;

    public static RoomKind FromValues(Dictionary<string, JsonElement> values) => new(Text(values, "gameType"), Text(values, "subType"));

    static string Text(Dictionary<string, JsonElement> values, string key) =>
        values.TryGetValue(key, out var value) && RoomValue.Size(value) <= MaxValueBytes ? value.GetRawText() : "";

    /// <summary>Whether the room suits a player with this wish. What the wish leaves empty may be anything.</summary>
    public bool Suits(RoomKind wish) => (wish.Type == "" || wish.Type == Type) && (wish.SubType == "" || wish.SubType == SubType);

    public override string ToString() => $"{Type} {SubType}";
}
