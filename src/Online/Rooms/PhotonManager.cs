namespace Kestrova;

/// <summary>
/// Matches against others: the connection, the room and its members. A match's screens, rules and computer players use this class, and nothing
/// else uses the client of the rooms.
/// </summary>
public sealed partial class PhotonManager : MatchConnection, IRoomListener
{
    public enum eState
    {
        NONE,

        /// <summary>Not connected: before the first attempt, and again after a failed or lost connection.</summary>
        INITIALIZED,

        CONNECTING_TO_MASTER, RE_CONNECTING_TO_MASTER, CONNECTED_TO_MASTER, CREATING_ROOM, JOINING_ROOM, RE_JOINING_ROOM,
        JOINING_RANDOM_ROOM, JOINING_OR_CREATING_ROOM, ROOM_JOINED, DISCONNECTING, MAX,
    }

    /// <summary>The server time at which a member last sent something. A member who was silent for a minute counts as gone.</summary>
    public const string LastTimestampKey = "last_ts";
    public const string InitialBotsDataKey = RoomDetails.BotsKey;
    public const string BotDataKeyPrefix = "bot_";
    public const string ScoreDataKey = "<sd>-";
    public const string LeftKey = "<left>-";
    public const string IsBotKey = "IsBot";
    public const string MatchStartKey = "<MST>";

    /// <summary>Marks the countdown to the start of the match.</summary>
    public const string StartMatchTag = "|<SM>|";

    const string NickNamePref = "PlayerNickName";
    const string LastRoomPref = "LastRoomName";

    /// <summary>How long the server holds the place of a player who was disconnected.</summary>
    const int PlayerTTL_ms = 120_000;

    /// <summary>How long a player may be silent and still return to a full room.</summary>
    const int PlayerInActiveTTL_ms = 60_000;

    static readonly string[] regions = ["asia", "au", "cae", "cn", "eu", "in", "jp", "kr", "ru", "rue", "sa", "us", "usw", "za"];

    public static PhotonManager? Instance => Current as PhotonManager;

    /// <summary>The clock from which this client calculates the server's time.</summary>
    public TimeProvider Time { get; set; } = TimeProvider.System;

    public RoomClient Client { get; private set; } = null!;

    public eState State { get; private set; }

    /// <summary>The codes of regions. Room codes contain an index of this list, so its order must stay.</summary>
    public IReadOnlyList<string> AvailableRegions => regions;
    public string ConnectedRegion { get; private set; } = "";

    public bool IsDebugEnabled { get; private set; }
    public bool IsSinglePlayer { get; private set; }
    public bool IsReadyToPlay { get; private set; }
    public bool WasConnectedToRoom { get; private set; }

    /// <summary>Nothing in the game uses this: see <see cref="CanRecoverDisconnect"/>.</summary>
    public bool ShouldReconnect { get; private set; }

    /// <summary>
    /// True after this client has left for good, at the player's wish or by itself, such as after a return that came too late. A lost
    /// connection or a pause doesn't count.
    /// </summary>
    public bool DisconnectedManually { get; private set; }

    /// <summary>False if the server couldn't be reached, or the game itself has disconnected. After other losses, the client connects again by itself.</summary>
    public bool CanRecoverDisconnect { get; private set; } = true;
    public string DisconnectCauseStr { get; private set; } = "";

    public string NickName { get; private set; } = "";
    public string UserID { get; private set; } = "";
    public byte MaxPlayers { get; private set; } = 5;

    /// <summary>By number, including computer players.</summary>
    public SortedDictionary<int, PhotonPlayerData> PlayersData { get; } = [];

    /// <summary>The screens on which a player may return after a loss of the connection.</summary>
    readonly HashSet<eScreen> reconnectScreens = [];
    public string LastJoinedRoomName { get; private set; } = "";
    public string LastJoinedRegion { get; private set; } = "";
    public string LastJoinedNickName { get; private set; } = "";
    public int LastJoinedActorNumber { get; private set; }

    /// <summary>The player's present screen in the match, not the one before. It decides whether they may return after a loss of the connection.</summary>
    public eScreen LastScreen { get; private set; }

    public JoinedRoom? Room => Client.Room;

    public static bool IsOfflineMode => Instance is { IsOffline: true };
    public static bool IsInitialized => Instance is { State: > eState.NONE };
    public static bool IsUserConnected => Instance is { Client: { IsConnectedAndReady: true, NickName: not "" } };
    public static bool IsUserConnectedToRoom => IsUserConnected && Instance!.Room != null;

    /// <summary>True while the player is connected to the room and has a seat there, even if they do nothing.</summary>
    public static bool IsUserActive => IsUserConnectedToRoom && Instance!.Room!.Local is { IsInactive: false, Number: > 0 };

    public static bool CanUserJoinRoom => IsUserConnected && Instance!.Room == null;

    /// <summary>Also true while the client disconnects, and before there is an <see cref="Instance"/>.</summary>
    public static bool IsConnecting => !IsUserConnectedToRoom
        && Instance?.State is not (eState.INITIALIZED or eState.CONNECTED_TO_MASTER or eState.ROOM_JOINED);

    /// <summary>True if this client acts as the room's master: it is the master, or its player is the only human.</summary>
    public static bool IsMaster => IsUserConnectedToRoom
        && (Instance!.Room!.Members.Count == 1 || Instance.Room.Master == MyActorNumber || Instance.IsSinglePlayer);

    /// <summary>True if the room is closed, or all places are taken, including those of computer players.</summary>
    public static bool IsUserRoomFull => IsUserConnectedToRoom && (!Instance!.Room!.IsOpen || UsersConnectedInRoom >= UsersMax);

    public static int ServerTime => Instance?.Client.ServerTime ?? 0;
    public static int MyActorNumber => Instance?.Room?.OwnNumber ?? 0;
    public static int MasterActorNumber => Instance?.Room?.Master ?? 0;
    public static string MyNickName => Instance?.Room?.Local.Nick ?? "";
    public static string MasterNickName => Instance?.Room is { } room ? room.Find(room.Master)?.Nick ?? "" : "";

    /// <summary>The number of all members: also computer players, and players who have lost the connection but keep their place.</summary>
    public static int UsersConnectedInRoom => Instance?.Room?.Members.Count ?? 0;
    public static int UsersMax => Instance?.Room?.MaxPlayers ?? 0;
    public static int TotalPlayersConnected => Instance?.Client.PlayersConnected ?? 0;
    public static string CurrentRoomName => Instance?.Room?.Name ?? "";
    public static RoomValues? CurrentRoomProperties => Instance?.Room?.Values;
    public static RoomValues? CurrentPlayerProperties => Instance?.Room?.Local.Values;
    public static bool IsNetworkAvailable => HVInternetConnection.IsInternetConnected;
    public static int ConnectedRegionIndex => IsInitialized ? Instance!.GetRegionIndex(Instance.ConnectedRegion) : -1;

    public static bool IsPlayerActive(int actorNumber) => Instance?.Room?.Find(actorNumber) is { IsInactive: false };

    /// <summary>True if a member has left for good. After a loss of the connection, their place is held for a while.</summary>
    public static bool IsMissingFromRoom(int actorNumber) => Instance?.Room is { } room && room.Find(actorNumber) == null;
    public static bool IsPlayerBot(int actorNumber) => Instance?.GetPlayerData(actorNumber) is { IsBot: true };
    public static bool HasPlayerData(int actorNumber) => Instance?.GetPlayerData(actorNumber)?.details != null;

    /// <summary>True if a member has lost the connection, and was silent for a minute.</summary>
    public static bool HasPlayerLeft(int actorNumber) => Instance?.GetPlayerData(actorNumber) is { ConsiderHasLeft: true } && !IsPlayerActive(actorNumber);

    /// <summary>True if a member is connected, but was silent for a minute.</summary>
    public static bool ConsiderHasLeft(int actorNumber) => Instance?.GetPlayerData(actorNumber) is { ConsiderHasLeft: true } && IsPlayerActive(actorNumber);

    /// <summary>Members may change their own values; the master also changes those of computer players.</summary>
    public static bool CanUpdatePlayer(int actorNumber) =>
        IsUserConnectedToRoom && (actorNumber == MyActorNumber || (IsMaster && IsPlayerBot(actorNumber)));

    public PhotonPlayerData? GetPlayerData(int actorNumber) => PlayersData.GetValueOrDefault(actorNumber);

    public int GetRegionIndex(string region) => Array.IndexOf(regions, region.ToLowerInvariant());
    public string GetRegionName(int index) => regions.ElementAtOrDefault(index) ?? "";

    public void AddReConnectScreen(eScreen screen) => reconnectScreens.Add(screen);
    public bool CanReconnectScreen(eScreen screen) => reconnectScreens.Contains(screen);

    protected override void OnCreated()
    {
        if (Current != null)
        {
            Destroy();
            return;
        }

        Current = this;
        Owner.KeepAcrossScenes();
        IsDebugEnabled = PluginsManager.GetVariableValue("PUN_ENABLE_LOGS") == "1";
        Client = new(this, Time) { FindLogin = () => Login.Current };
        Game.Current.Window.RunsMinimised = () => Room != null || WasConnectedToRoom;
    }

    protected override void OnStarted()
    {
        if (Instance != this)
            return;

        if (NickName == "")
            NickName = Prefs.GetText(NickNamePref);

        if (NickName == "")
            NickName = $"{Random.Shared.Next(786, 2147482861)}";   // any number will do

        Client.NickName = NickName;
        State = eState.INITIALIZED;
    }

    /// <summary>Disconnects when the game is paused. The place is held for a while, so the player can return.</summary>
    protected override void OnProgramPaused(bool paused)
    {
        if (paused && IsUserConnectedToRoom && !IsSinglePlayer)
            Disconnect(bManually: false, bReconnect: false);
    }

    /// <summary>Leaves the room before the program ends, so that the others know.</summary>
    protected override void OnQuit()
    {
        Quit();
        Client.Flush();
    }

    protected override void OnDestroyed()
    {
        if (Instance != this)
            return;

        Quit();
        Clear();
        Current = null;
    }
}
