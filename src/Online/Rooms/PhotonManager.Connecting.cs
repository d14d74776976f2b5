namespace Kestrova;

/// <summary>Connecting to the server, disconnecting, and reconnecting.</summary>
public sealed partial class PhotonManager
{
    // Shorter values in the remote configuration are ignored.
    const int MinAppIdLength = 11;
    const int MinVersionLength = 4;

    public void ConnectToServer(string nickName, string userID, string region = "")
    {
        if (IsUserConnected)
            return;

        ClearRoomOptions();
        SetNickName(nickName, userID);
        ConnectToMaster(region);
    }

    public void SetNickName(string value, string userID)
    {
        if (IsUserConnected)
            return;

        UserID = userID;
        if (value == "")
            return;

        Client.NickName = value;
        NickName = value;
        Prefs.Set(NickNamePref, value);
    }

    public void ConnectToMaster(string region = "")
    {
        if (IsUserConnected || State == eState.CONNECTING_TO_MASTER)
            return;

        State = eState.CONNECTING_TO_MASTER;
        DisconnectedManually = false;
        CanRecoverDisconnect = true;
        DisconnectCauseStr = "";
        IsReadyToPlay = false;
        IsSinglePlayer = false;

        var app = PluginsManager.GetVariableValue("PUN_APP_ID") ?? "";
        var version = PluginsManager.GetVariableValue("PUN_APP_VERSION") ?? "";
        Client.NickName = NickName;
        Client.UserId = UserID;
        Client.Region = region == "" ? ForcedRegion : region.ToLowerInvariant();
        Client.App = app.Length >= MinAppIdLength ? app : "";
        Client.Version = version.Length >= MinVersionLength ? version : "1.0.0";
        SetInitialPlayerData(playerData);
        if (!Client.Connect())
            HandleDisconnect(DisconnectCause.ExceptionOnConnect);
    }

    /// <summary>The region that the remote configuration asks for; empty without one.</summary>
    static string ForcedRegion
    {
        get
        {
            var region = (PluginsManager.GetVariableValue("PUN_FORCED_REGION") ?? "").ToLowerInvariant();
            return regions.Contains(region) ? region : "";
        }
    }

    /// <summary>Returns to the last room, or connects to the server if there is none.</summary>
    public void ConnectNow()
    {
        if (IsUserConnected)
            return;

        if (LastJoinedRoomName == "")
            ConnectToMaster();
        else
            ReConnectToMaster();
    }

    public void ReConnectToMaster()
    {
        DisconnectedManually = false;
        ShouldReconnect = false;
        if (IsUserConnected)
        {
            if (LastJoinedRoomName != "" && Room == null)
                ReJoinRoom(LastJoinedRoomName);
        }
        else if (State != eState.RE_CONNECTING_TO_MASTER)
        {
            State = eState.RE_CONNECTING_TO_MASTER;
            if (!Client.Connect())
                HandleDisconnect(DisconnectCause.ExceptionOnConnect);
        }
    }

    void NoteRegion()
    {
        if (Client.CloudRegion != "")
            ConnectedRegion = string.Concat(Client.CloudRegion.Where(char.IsAsciiLetterOrDigit));
    }

    void IRoomListener.MasterServerReached()
    {
        NoteRegion();
        cachedServerTimestamp = ServerTime;
        var isRejoin = State == eState.RE_CONNECTING_TO_MASTER && LastJoinedRoomName != "" && Room == null;
        State = eState.CONNECTED_TO_MASTER;
        DisconnectedManually = false;
        ShouldReconnect = false;
        CanRecoverDisconnect = true;
        DisconnectCauseStr = "";
        ForgetMatch();
        IsReadyToPlay = false;
        IsSinglePlayer = false;
        WasConnectedToRoom = false;
        IsOffline = false;
        if (isRejoin)
        {
            ReJoinRoom(LastJoinedRoomName);
            return;
        }

        ForgetLastRoom();
        if (roomDetails != null)
            JoinOrCreateRoom(roomDetails, playerData);
    }

    void ForgetMatch()
    {
        BotsDataDirtyTimestamp = ServerTime;
        IsBusyUpdatingBotsData = false;
        BotsDirtyList.Clear();
        MatchStartTime = 0;
        IsMatchStarted = false;
        CountDownTimer = null;
    }

    void ForgetLastRoom()
    {
        LastJoinedRegion = "";
        LastJoinedRoomName = "";
        LastJoinedNickName = "";
        LastScreen = eScreen.None;
        LastJoinedActorNumber = 0;
    }

    /// <summary>Disconnects from the server for good, and forgets the room. The program goes on.</summary>
    public static void Quit() => Disconnect(bManually: true, bReconnect: false);

    /// <summary>
    /// Disconnects. With <paramref name="bManually"/> the player leaves for good; otherwise their place is held for a while.
    /// <paramref name="bReconnect"/> has no effect: the game may connect again even if it is false.
    /// </summary>
    public static void Disconnect(bool bManually, bool bReconnect) => Instance?.EndConnection(bManually, bReconnect);

    void EndConnection(bool bManually, bool bReconnect)
    {
        if (State == eState.DISCONNECTING && !bManually)   // a player who leaves as the connection is lost must not be brought back
            return;

        IsReadyToPlay = false;
        if (bManually)
        {
            ForgetLastRoom();
            IsSinglePlayer = false;
            WasConnectedToRoom = false;
            CurrentScreen = null;
            playerData?.Clear();
            playerData = null;
            ClearRoomOptions(bDisconnectedManually: true);
        }

        if (!IsUserConnected && !(bManually && Client.IsConnected))   // a player who leaves also ends an attempt to come back
            return;

        DisconnectedManually = bManually;
        ShouldReconnect = bReconnect;
        State = eState.DISCONNECTING;
        Client.Disconnect(isLeaving: bManually);
    }

    public static bool CanRecoverFromDisconnect(DisconnectCause cause) => cause is not (DisconnectCause.Asked or DisconnectCause.ExceptionOnConnect);

    void IRoomListener.Disconnected(DisconnectCause cause) => HandleDisconnect(cause);

    void HandleDisconnect(DisconnectCause cause)
    {
        var wasInRoom = IsReadyToPlay;
        IsReadyToPlay = false;
        Clear();
        DisconnectCauseStr = $"{cause}";
        if (!DisconnectedManually)
            CanRecoverDisconnect = CanRecoverFromDisconnect(cause);

        OnPlayerDisconnected.Raise(LastJoinedActorNumber, LastJoinedNickName, true);
        if (wasInRoom && CanRecoverDisconnect && !DisconnectedManually && IsNetworkAvailable)
            ReconnectAndRejoin();   // only once: the services may be full, or refuse a player who comes back too often

        ResetState();
    }

    /// <summary>
    /// Sets <see cref="State"/> to what the connection is now: in a room, connected, or not connected, even while the client reconnects. It
    /// changes nothing else.
    /// </summary>
    static void ResetState()
    {
        if (Instance is not { } manager)
            return;

        if (IsUserConnectedToRoom)
            manager.State = eState.ROOM_JOINED;
        else
            manager.State = IsUserConnected ? eState.CONNECTED_TO_MASTER : eState.INITIALIZED;
    }

    public void Clear()
    {
        BotsDataDirtyTimestamp = 0;
        IsBusyUpdatingBotsData = false;
        BotsDirtyList.Clear();
        StopRepeatingScreenSwitch();
        ConnectedRegion = "";
        CurrentScreen = null;
        PlayersData.Clear();
        CountDownTimer = null;
    }

    public void FindFriends(IEnumerable<string> userIds) => Client.FindFriends(userIds);
}
