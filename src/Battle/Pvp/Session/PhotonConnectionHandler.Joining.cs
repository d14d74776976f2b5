using Brevix;

namespace Kestrova;

/// <summary>
/// The ways to the server, into a room, and back into it. They go on trying until the player has had enough. Each attempt is a single task that steps
/// through its parts itself: if it waited for tasks of their own, it would go on as soon as those are stopped.
/// </summary>
public sealed partial class PhotonConnectionHandler
{
    const float StepInterval = 2;
    const float ShortPause = 1;
    const int MinRoomSize = 3;

    /// <summary>Part of a room's description. Nothing reads it.</summary>
    const long RoomWager = 1000;

    /// <summary>False when there is nothing to do.</summary>
    public bool ConnectToServer(string region)
    {
        if (PhotonManager.IsUserConnected)
            return false;

        StartAttempt(ConnectToPhotonServer(region));
        return true;
    }

    /// <summary>Joins the room of this name, or any room without a name.</summary>
    public bool JoinOrCreateRoom(string roomName, int maxPlayers, string region)
    {
        if (PhotonManager.IsUserConnectedToRoom)
            return false;

        IsJoiningRoom = true;
        StartAttempt(JoinPhotonRoom(roomName, maxPlayers, region));
        return true;
    }

    public bool ReJoinRoom()
    {
        if (!PhotonManager.CanUserReJoinRoom)
            return false;

        StartAttempt(ReJoinPhotonRoom(), isRejoin: true);
        return true;
    }

    /// <summary>Lets a lost player come back from all screens of a match.</summary>
    static void AddReConnectScreens()
    {
        for (var screen = eScreen.MatchMaking; screen <= eScreen.Result; screen++)
            PhotonManager.Instance!.AddReConnectScreen(screen);
    }

    /// <summary>Tries until the server answers, in a certain region if one is named.</summary>
    Steps KeepConnecting(string region)
    {
        do
        {
            tries++;
            if (tries > 1)
                ShowPleaseWait(Connecting + RetryText);

            yield return RealSeconds(StepInterval);
            while (!PhotonManager.IsInitialized)
                yield return RealSeconds(ShortPause);

            AddReConnectScreens();
            while (!IsOnline)
            {
                ShowPleaseWait(Connecting);
                yield return RealSeconds(StepInterval);
            }

            var manager = PhotonManager.Instance!;
            if (region != "" && PhotonManager.IsUserConnected && manager.ConnectedRegion != "" && manager.ConnectedRegion != region)
            {
                PhotonManager.Quit();
                yield return RealSeconds(ShortPause);
            }

            if (!PhotonManager.IsUserConnected)
                manager.ConnectToServer(MyName, PersistentDataManager.currentPlayerId, region);

            while (!PhotonManager.IsUserConnected && IsOnline && PhotonManager.IsConnecting)
            {
                ShowProgress(StateText + RetryText);
                yield return RealSeconds(StepInterval);
            }
        }
        while (!PhotonManager.IsUserConnected);
    }

    /// <summary>Connects while the player looks around. They hear of it only when it doesn't work at once.</summary>
    Steps ConnectToPhotonServer(string region)
    {
        var connecting = KeepConnecting(region);
        while (connecting.MoveNext())
            yield return connecting.Current;

        ShowProgress(Translate("Label_connectedToServerTxt"));
        yield return RealSeconds(StepInterval);
        ClosePleaseWait();
        CloseOutageMessage();
        yield return NextFrame;
        var hasStillToJoin = IsJoiningRoom && !IsIngameLoaded && !IsMatchStarted && !PhotonManager.IsOfflineMode && !PhotonManager.IsConnecting
            && ShownScreen == eScreen.MatchMaking && !PhotonManager.IsUserConnectedToRoom && !PhotonManager.CanUserReJoinRoom;
        if (!hasStillToJoin)
            yield break;

        if (IsPlayWithFriends)
            JoinUniqueRoom();
        else
            JoinOrCreateRoom("", MaxPlayers, "");
    }

    Steps JoinPhotonRoom(string roomName, int maxPlayers, string region)
    {
        ShowPleaseWait(Connecting);
        while (!PhotonManager.IsUserActive)
        {
            var connecting = KeepConnecting(region);
            while (connecting.MoveNext())
                yield return connecting.Current;

            if (!PhotonManager.IsUserConnectedToRoom)
                RequestRoom(roomName, maxPlayers is >= MinRoomSize and <= MaxPlayers ? maxPlayers : MaxPlayers);

            while (!PhotonManager.IsUserConnectedToRoom && IsOnline && PhotonManager.IsConnecting)
            {
                ShowProgress(StateText);
                yield return RealSeconds(StepInterval);
            }
        }

        var arriving = Arrive("Label_connectedToRoomTxt");
        while (arriving.MoveNext())
            yield return arriving.Current;
    }

    Steps Arrive(string text)
    {
        IsJoiningRoom = false;
        isRejoinAttempt = false;   // a player who is lost again needs a new attempt
        ShowProgress(Translate(text));
        yield return RealSeconds(StepInterval);
        ClosePleaseWait();
    }

    Steps ReJoinPhotonRoom()
    {
        ShowPleaseWait(Connecting);
        while (!PhotonManager.IsUserActive)
        {
            if (PhotonManager.IsUserConnected && !PhotonManager.CanUserReJoinRoom)
            {
                OnPlayerFailedToJoinRoom(PhotonManager.RoomGoneCode, "Nobody knows the room any more", PhotonManager.Instance!.State);
                yield break;
            }

            if (PhotonManager.Instance!.LastJoinedRoomName == "")   // the results screen has left the room
            {
                ClosePleaseWait();
                yield break;
            }

            tries++;
            ShowPleaseWait(Connecting + RetryText);   // a new scene, such as the battlefield, has no panel yet
            yield return RealSeconds(StepInterval);
            AddReConnectScreens();
            while (!IsOnline)
            {
                ShowPleaseWait(Connecting);
                yield return RealSeconds(StepInterval);
            }

            if (PhotonManager.IsUserConnected)
                PhotonManager.Instance!.ReJoinRoom(PhotonManager.Instance.LastJoinedRoomName);
            else
                PhotonManager.Instance!.ReconnectAndRejoin();

            while (!PhotonManager.IsUserActive && IsOnline && PhotonManager.IsConnecting)
            {
                ShowProgress(StateText + RetryText);
                yield return RealSeconds(StepInterval);
            }
        }

        var arriving = Arrive("Label_reConnectedToRoomTxt");
        while (arriving.MoveNext())
            yield return arriving.Current;
    }

    static string MyName => PersistentDataManager.GetDisplayedName() is { Length: > 0 } name ? name : PhotonManager.Instance!.NickName;

    /// <summary>Asks for a room, and says what is flown and which bots may come if a new one opens.</summary>
    void RequestRoom(string roomName, int places)
    {
        if (Rules is not { } rules)
            return;

        PVP_MatchMaking.Init();
        if (roomName == "")
            LeaveFriendsMode();

        IsJoiningRoom = true;
        var hasRoomCode = IsPlayWithFriends && roomName != "";
        var time = PhotonManager.ServerTime;
        var seed = SeededRandom.CreateSeed();
        var match = new PVP_MatchData(rules.MissionPK, rules.NoOfChallenges, rules.RandomizeChallenges || rules.UseChallengePool ? seed : 0);
        var details = new RoomDetails(gameType: (byte)GetRoomType(roomName, hasRoomCode), subType: (byte)(hasRoomCode ? 1 : 0), maxPlayers: (byte)places,
            roomName, MyName, RoomWager, customData: match.Serialize(),
            screen: new(eScreen.MatchMaking, nextScreen: eScreen.None, subScreen: 0, screenTime: 0, nextScreenTime: 0, forAll: false, isForced: false) { ts = time },
            bots: GetBots(time, places - 1, seed, PersistentDataManager.PVPBots));
        PhotonManager.Instance!.JoinOrCreateRoom(details, CreateOwnData(time));
    }

    /// <summary>The slot of players who are about as strong, and one beyond the last slot for friends.</summary>
    static int GetRoomType(string roomName, bool hasRoomCode)
    {
        if (PVP_MatchMaking.Instance is not { } slots)
            return hasRoomCode ? 1 : 0;

        if (hasRoomCode)
            return slots.MaxSlots + 1;

        return roomName == "" ? slots.GetMatchMakingSlot(PersistentDataManager.TrophiesOwned()) : 0;
    }

    PhotonPlayerData CreateOwnData(int time)
    {
        var picture = PersistentDataManager.GetPictureUrl() ?? "";
        var stats = PersistentDataManager.StatsPVP;
        var details = new PVP_PlayerDetails(an: 0, MyName, PersistentDataManager.GetCountry(), picture, PersistentDataManager.facebookId ?? "", isBot: false, behvr: "");
        return CreateMemberData(time, details, new(an: 0, isBot: false)
        {
            s1 = stats.wins, s2 = PersistentDataManager.TrophiesOwned(), s3 = stats.avgMatchTimeTaken, s4 = stats.avgCompletionRate,
            s5 = stats.winStreakMax,
        });
    }

    /// <summary>A member's data before the match.</summary>
    static PhotonPlayerData CreateMemberData(int time, PVP_PlayerDetails details, PhotonPlayerStats stats)
    {
        var actorNumber = details.an;
        var isBot = details.IsBot;
        stats.ts = time;
        return new(actorNumber,
            new(actorNumber, details.name, isBot, new JsonMap { [PVP_PlayerDetails.Key] = details.Serialize() }) { ts = time },
            stats,
            new(actorNumber, isBot, new JsonMap { [PVP_GameStateData.Key] = new PVP_GameStateData(actorNumber).Serialize() }) { ts = time },
            new(actorNumber, isBot) { ts = time },
            eScreen.MatchMaking);
    }
}
