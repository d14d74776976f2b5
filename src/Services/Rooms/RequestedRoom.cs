using System.Text.Json;

namespace Services;

/// <summary>
/// What a client wants of the room that it opens. In the lobby, a lost player's seat is held for <paramref name="HoldMs"/> milliseconds. An empty room
/// stays for <paramref name="EmptyMs"/> milliseconds.
/// </summary>
sealed record RequestedRoom(int Places, bool IsVisible, int HoldMs, int EmptyMs, Dictionary<string, JsonElement> InitialValues)
{
    public const int MaxHoldMs = 120_000;

    const int MaxEmptyMs = 60_000;
    const int MaxEmptyForFriendsMs = 30_000;

    public static RequestedRoom Read(RoomMessage message, bool isForFriends) => new(
        Math.Clamp(message.Number("max"), 2, 5),
        message.Flag("visible"),
        Math.Clamp(message.Number("hold"), 0, MaxHoldMs),
        Math.Clamp(message.Number("empty"), 0, isForFriends ? MaxEmptyForFriendsMs : MaxEmptyMs),
        message.Table("p"));

    public RoomKind Kind { get; } = RoomKind.FromValues(InitialValues);
}
