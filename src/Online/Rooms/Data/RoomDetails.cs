using Brevix;

namespace Kestrova;

/// <summary>A room's game type, the player who created it, and the computer players that it can have.</summary>
public sealed class RoomDetails
{
    public const string BotsKey = "bots";

    public byte gameType { get; }
    public byte subType { get; }
    public byte maxPlayers { get; }

    /// <summary>Empty for a room that is found by its properties.</summary>
    public string name { get; }
    public string nick { get; } = "";

    /// <summary>Nothing uses this value of the room, and no game sets it.</summary>
    public int time { get; }

    public long wager { get; }
    public string customData { get; } = "";

    /// <summary>The screen that all members of the room should see.</summary>
    public ScreenData? screen { get; }

    public List<PhotonPlayerData>? bots { get; }

    public RoomDetails(byte gameType, byte subType, byte maxPlayers, string? name, string? nick, long wager, string? customData,
        ScreenData? screen, List<PhotonPlayerData>? bots)
    {
        this.gameType = gameType;
        this.subType = subType;
        this.maxPlayers = maxPlayers;
        this.wager = wager;
        this.name = name ?? "";
        this.nick = nick ?? "";
        this.customData = customData ?? "";
        this.screen = screen;
        this.bots = bots;
    }

    /// <summary>Reads the description from the room's values. Values of another type are ignored. <paramref name="ownBots"/> replace a list that has none.</summary>
    public RoomDetails(JoinedRoom room, List<PhotonPlayerData>? ownBots)
    {
        var values = room.Values;
        name = room.Name;
        maxPlayers = (byte)room.MaxPlayers;
        nick = values.Find<string>("nick") ?? room.Find(room.Master)?.Nick ?? "";
        gameType = values.Find<byte>("gameType");
        subType = values.Find<byte>("subType");
        time = values.Find<int>("time");
        wager = values.Find<long>("wager");
        customData = values.Find<string>("customData") ?? "";
        screen = ScreenData.Read(values.Find<string>(ScreenData.Key));
        bots = ReadBots(values.Find<string>(BotsKey)) is { Count: > 0 } sharedBots ? sharedBots : ownBots;
    }

    static List<PhotonPlayerData>? ReadBots(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;

        // WireJson reads only objects, and this text is a list.
        if (WireJson.Read($$"""{"all":{{text}}}""")?.GetValueOrDefault("all") is not List<object?> all)
            return null;

        return [.. all.Select(bot => PhotonPlayerData.Read(bot as JsonMap)).OfType<PhotonPlayerData>()];
    }

    public string BotsJson => WireJson.Write((bots ?? []).Select(bot => bot.ToJsonMap()).ToList());
}
