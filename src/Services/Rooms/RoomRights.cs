using System.Text.Json;

namespace Services;

/// <summary>Which values a player may write: their own. The master also writes those of the room and of its bots.</summary>
static class RoomRights
{
    /// <summary>The screen that the match has reached, such as matchmaking or the battlefield. Players write the screen that they see under the same key.</summary>
    public const string ScreenKey = "screen";

    public const string StartKey = "<MST>";
    public const string CountDownKey = "<CDT>";
    public const string BotPrefix = "bot_";
    public const string PlayerLeftPrefix = "<left>-";

    const string ScorePrefix = "<sd>-";
    const string PotKey = "<wm>";
    const string BotsKey = "bots";

    /// <summary>The server time at which a player last sent something. Only games read it: they see by it who has fallen silent.</summary>
    const string LastTimestampKey = "last_ts";

    // Codes of events. The first three are about the figures of the members, which the game calls PlayerController.
    public const int PlayerSpawnedEvent = 1;
    const int MoveRequestEvent = 2;
    const int RemoteCallEvent = 10;
    const int AddBotEvent = 3;
    const int ChangeBotEvent = 4;

    /// <summary>Bytes of a score. Honest ones have 200.</summary>
    const int MaxScoreBytes = 1 << 10;

    /// <summary>Values that the master writes only as a request. The room decides, and writes them itself.</summary>
    public static readonly string[] RequestKeys = [ScreenKey, CountDownKey, StartKey];

    static readonly HashSet<string> creationKeys = ["gameType", "subType", "timestamp", "wager", "customData", "nick", BotsKey, LastTimestampKey];
    static readonly HashSet<string> masterKeys = [PotKey, LastTimestampKey];
    static readonly HashSet<string> playerKeys = ["details", "stats", "state", "triggers", "IsBot", ScreenKey, LastTimestampKey];

    public static bool IsAllowedAtCreation(string key) => creationKeys.Contains(key);

    public static bool IsPlayerKey(string key) => playerKeys.Contains(key);

    public static bool Allows(Room room, Seat writer, string key, JsonElement value)
    {
        var isMaster = writer == room.Master;
        if (Number(room, key, ScorePrefix) is { } scoredPlayer)
            return !room.IsOpen && RoomValue.Size(value) <= MaxScoreBytes && (scoredPlayer == writer.Number || (isMaster && !room.HasNumber(scoredPlayer)));

        if (Number(room, key, BotPrefix) is { } bot)
            return (isMaster && bot <= room.Places && !room.HasNumber(bot)) || (bot == writer.Number && value.ValueKind == JsonValueKind.Null);

        return isMaster && (masterKeys.Contains(key) || (key == BotsKey && !room.IsOpen && value.ValueEquals("")));
    }

    public static bool IsOwnScore(Seat writer, string key) => key == ScorePrefix + writer.Number;

    /// <summary>
    /// The player's number behind the start of a key, such as 2 in "bot_2". Null for other keys, for other spellings such as "bot_02", and for numbers that
    /// nobody in the room can have had: there are endlessly many.
    /// </summary>
    static int? Number(Room room, string key, string start) =>
        key.StartsWith(start, StringComparison.Ordinal) && int.TryParse(key.AsSpan(start.Length), out var number) && key == start + number
        && number >= 1 && number <= room.HighestNumber ? number : null;

    /// <summary>Whether a player may raise this event.</summary>
    public static bool Allows(Room room, Seat sender, int code, JsonElement? data) => code switch
    {
        PlayerSpawnedEvent or MoveRequestEvent or RemoteCallEvent => true,
        AddBotEvent => sender == room.Master,
        ChangeBotEvent => sender == room.Master && data is { ValueKind: JsonValueKind.Object } record && record.TryGetProperty("an", out var botId)
             && RoomValue.Int(botId) is { } bot && !room.HasNumber(bot),
        _ => false,
    };
}
