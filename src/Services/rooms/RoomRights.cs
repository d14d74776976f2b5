using System.Text.Json;

namespace Services;

/// Which values a player may write: their own. The master also writes those of the room and of its bots.
static class RoomRights
{
    public const string Screen = "screen", Start = "<MST>";

    const string CountDown = "<CDT>", Score = "<sd>-", Bot = "bot_", Bots = "bots", Sign = "last_ts";

    static readonly HashSet<string>
        first = ["gameType", "subType", "timestamp", "wager", "customData", "nick", Screen, Bots, Sign],
        ofMaster = [Screen, CountDown, Start, "<wm>"],
        own = ["details", "stats", "state", "triggers", "IsBot", Screen, Sign];

    public static bool OpensWith(string key, JsonElement value) =>
        first.Contains(key) && (key != Screen || RoomScreen.Read(value).CanBeFollowed(default));

    public static bool HasOfHimself(string key) => own.Contains(key);

    public static bool Allows(Room room, Seat writer, string key, JsonElement value)
    {
        var isMaster = writer == room.Master;
        if (Number(key, Score) is { } scored)
            return scored == writer.Number || isMaster && !room.Holds(scored);
        if (Number(key, Bot) is { } bot)
            return isMaster && !room.Holds(bot) || bot == writer.Number && value.ValueKind == JsonValueKind.Null;
        if (key == Screen && RoomScreen.Read(value) is var screen
            && ((room.IsPastMatchmaking || screen.IsPastMatchmaking) && !screen.FitsMatch || !screen.CanBeFollowed(room.Shown)))
            return false;
        if (key is CountDown or Start && !RoomCountDown.IsShort(value, room.Now))
            return false;
        return isMaster && (ofMaster.Contains(key) || key == Bots && !room.IsOpen && value.ValueEquals(""));
    }

    /// Whether this key may be written together with any allowed one.
    public static bool IsSign(string key) => key == Sign;

    static int? Number(string key, string start) =>
        key.StartsWith(start, StringComparison.Ordinal) && int.TryParse(key.AsSpan(start.Length), out var number) && key == start + number ? number : null;

    /// Whether a player may raise this event. 1, 2 and 10 move figures in a room, 3 and 4 are about bots.
    public static bool Allows(Room room, Seat sender, int code, JsonElement? data) => code switch
    {
        1 or 2 or 10 => true,
        3 => sender == room.Master,
        4 => sender == room.Master && data is { ValueKind: JsonValueKind.Object } record && record.TryGetProperty("an", out var about)
             && RoomValue.Int(about) is { } bot && !room.Holds(bot),
        _ => false,
    };
}
