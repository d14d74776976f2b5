namespace Kestrova;

/// The events that the game can listen to.
public sealed partial class PhotonManager
{
    /// A member has entered the room; true if they have returned. The player themselves come first.
    public static readonly Signal<RoomMember, PhotonPlayerData, bool> OnPlayerConnected = new();

    /// The member's number and nick, and whether they have left for good.
    public static readonly Signal<int, string, bool> OnPlayerDisconnected = new();

    /// The server's code and message, and what the client was doing.
    public static readonly Signal<short, string, eState> OnPlayerFailedToJoinRoom = new();

    public static readonly Signal<RoomMember> OnMasterChanged = new();
    public static readonly Signal<RoomMember, PhotonPlayerData?, RoomValues> OnPlayerDataChanged = new();

    /// The changed values, and all values.
    public static readonly Signal<RoomValues, RoomValues> OnRoomDataChanged = new();

    /// An event that a member has raised: its code and its values.
    public static readonly Signal<int, object?[]> OnEvent = new();

    /// Raised after each frame in a room, and in matches without a connection.
    public static readonly Signal OnStepped = new();

    public static readonly Signal OnBotsDataChanged = new();
    public static readonly Signal<int> OnBotRemoved = new();

    /// With whether members must follow even to an earlier screen.
    public static readonly Signal<ScreenData, bool> OnSwitchToScreen = new();

    /// The start on the server's clock, the length in seconds, and the tag.
    public static readonly Signal<int, int, string> OnCountDownStarted = new(), OnCountDownUpdated = new(), OnCountDownEnded = new();
}
