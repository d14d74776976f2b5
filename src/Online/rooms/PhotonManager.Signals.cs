namespace Kestrova;

/// What the layer tells the game.
public sealed partial class PhotonManager
{
    /// Somebody is in the room, perhaps again; the own player first.
    public static readonly Signal<RoomMember, PhotonPlayerData, bool> OnPlayerConnected = new();

    /// Number, nick, and whether he is gone for good.
    public static readonly Signal<int, string, bool> OnPlayerDisconnected = new();

    /// The server's number, its words, and what was being done.
    public static readonly Signal<short, string, eState> OnPlayerFailedToJoinRoom = new();

    public static readonly Signal<RoomMember> OnMasterChanged = new();
    public static readonly Signal<RoomMember, PhotonPlayerData?, RoomValues> OnPlayerDataChanged = new();

    /// What has changed, and everything.
    public static readonly Signal<RoomValues, RoomValues> OnRoomDataChanged = new();

    /// What members raise for scenes of their own: its code and its values.
    public static readonly Signal<int, object?[]> OnEvent = new();

    /// After each frame in a room, or alone without one.
    public static readonly Signal OnStepped = new();

    public static readonly Signal OnBotsDataChanged = new();
    public static readonly Signal<int> OnBotRemoved = new();

    /// And whether everybody must, even back.
    public static readonly Signal<ScreenData, bool> OnSwitchToScreen = new();

    /// Start on the server's clock, seconds, tag.
    public static readonly Signal<int, int, string> OnCountDownStarted = new(), OnCountDownUpdated = new(), OnCountDownEnded = new();
}
