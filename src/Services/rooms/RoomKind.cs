using System.Text.Json;

namespace Services;

/// What is flown in a room. Only those who want the same meet by chance, and nothing else of a room is compared for that.
sealed record RoomKind(string Type, string SubType)
{
    /// Every search looks at all rooms.
    const int Longest = 100;

    public static RoomKind Of(Dictionary<string, JsonElement> values) => new(Text(values, "gameType"), Text(values, "subType"));

    static string Text(Dictionary<string, JsonElement> values, string key) =>
        values.TryGetValue(key, out var value) && RoomValue.Size(value) <= Longest ? value.GetRawText() : "";

    /// Who doesn't say what he wants takes anything.
    public bool Suits(RoomKind wish) => (wish.Type == "" || wish.Type == Type) && (wish.SubType == "" || wish.SubType == SubType);

    public override string ToString() => $"{Type} {SubType}";
}
