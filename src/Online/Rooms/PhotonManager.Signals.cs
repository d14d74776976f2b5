namespace Kestrova;

/// <summary>The events that the game can listen to.</summary>
public sealed partial class PhotonManager
{
    /// <summary>A member has entered the room; true if they have returned. The first one is the player's own entry.</summary>
    public static readonly Signal<RoomMember, PhotonPlayerData, bool> OnPlayerConnected = new();

    /// <summary>The member's number and nick, and whether they have left for good.</summary>
    public static readonly Signal<int, string, bool> OnPlayerDisconnected = new();

    /// <summary>The player couldn't enter a room, or was removed from it: the server's code and message, and what the client was doing.</summary>
    public static readonly Signal<short, string, eState> OnPlayerFailedToJoinRoom = new();

    public static readonly Signal<RoomMember> OnMasterChanged = new();

    /// <summary>The member, their data, and only those values that have changed.</summary>
    public static readonly Signal<RoomMember, PhotonPlayerData?, RoomValues> OnPlayerDataChanged = new();

    /// <summary>The changed values, and all values.</summary>
    public static readonly Signal<RoomValues, RoomValues> OnRoomDataChanged = new();

    /// <summary>An event that a member has raised: its code and its values.</summary>
    public static readonly Signal<int, object?[]> OnEvent = new();

    /// <summary>Raised after each frame in a room, and in matches without a connection.</summary>
    public static readonly Signal OnFrameEnded = new();

    public static readonly Signal OnBotsDataChanged = new();

    /// <summary>A human player has taken a computer player's place, and with it the number that is passed.</summary>
    public static readonly Signal<int> OnBotRemoved = new();

    /// <summary>Raised with whether members must follow even to an earlier screen.</summary>
    public static readonly Signal<ScreenData, bool> OnSwitchToScreen = new();

    /// <summary>The start on the server's clock, the length in seconds, and the tag.</summary>
    public static readonly Signal<int, int, string> OnCountDownStarted = new();

    /// <summary>The start on the server's clock, the length in seconds, and the tag.</summary>
    public static readonly Signal<int, int, string> OnCountDownUpdated = new();

    /// <summary>The start on the server's clock, the length in seconds, and the tag.</summary>
    public static readonly Signal<int, int, string> OnCountDownEnded = new();
}
