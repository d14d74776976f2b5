using Brevix;

namespace Kestrova;

/// A room's game type, the player who created it, and the computer players that it can have.
public sealed class RoomDetails
{
    public const string Bots = "bots";

    public byte gameType { get; }
    public byte subType { get; }
    public byte maxPlayers { get; }

    /// Empty for a room that is found by its properties.
    public string name { get; }
    public string nick { get; } = "";
    public int time { get; }
    public long wager { get; }
    public string customData { get; } = "";
    public ScreenData? screen { get; }
    public List<PhotonPlayerData>? bots { get; }

    public RoomDetails(byte gameType, byte subType, byte maxPlayers, string? name, string? nick, long wager, string? customData,
        ScreenData? screen, List<PhotonPlayerData>? bots)
    {
        (this.gameType, this.subType, this.maxPlayers, this.wager) = (gameType, subType, maxPlayers, wager);
        (this.name, this.nick, this.customData, this.screen, this.bots) = (name ?? "", nick ?? "", customData ?? "", screen, bots);
    }

    /// Reads the description from the room's values. Values of another type are ignored. 'ownBots' replace a list that has none.
    public RoomDetails(JoinedRoom room, List<PhotonPlayerData>? ownBots)
    {
        var values = room.Values;
        (name, maxPlayers) = (room.Name, (byte)room.Places);
        nick = values.Find<string>("nick") ?? room.Find(room.Master)?.Nick ?? "";
        (gameType, subType) = (values.Find<byte>("gameType"), values.Find<byte>("subType"));
        (time, wager) = (values.Find<int>("time"), values.Find<long>("wager"));
        customData = values.Find<string>("customData") ?? "";
        screen = ScreenData.Read(values.Find<string>(ScreenData.Key));
        bots = ReadBots(values.Find<string>(Bots)) is { Count: > 0 } shared ? shared : ownBots;
    }

    static List<PhotonPlayerData>? ReadBots(string? text) => string.IsNullOrEmpty(text)
        ? null
        : WireJson.Read($$"""{"all":{{text}}}""")?.GetValueOrDefault("all") is List<object?> all
            ? [.. all.Select(bot => PhotonPlayerData.Read(bot as JsonMap)).OfType<PhotonPlayerData>()]
            : null;

    public string WrittenBots => WireJson.Write((bots ?? []).Select(bot => bot.Written()).ToList());
}
