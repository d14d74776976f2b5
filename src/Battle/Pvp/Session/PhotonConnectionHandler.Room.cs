namespace Kestrova;

/// <summary>Handles players who come into the room or lose it, and what that means for this player's money and screen.</summary>
public sealed partial class PhotonConnectionHandler
{
    const int MaxConnectionLosses = 2;

    int retryDisconnectCount;
    int reJoinTryCount;

    /// <summary>Why this player's match has ended early: the keys of a title and a text, which the home of matches shows. Null for any other end.</summary>
    (string Title, string Text)? earlyEndMessage;

    static bool IsTooLate => ShownScreen > PhotonManager.Instance!.CloseRoomAfterScreen;

    void ListenToRoom()
    {
        Listen(PhotonManager.OnPlayerConnected, OnPlayerConnected);
        Listen(PhotonManager.OnPlayerDisconnected, (_, _, _) => OnPlayerDisconnected());
        Listen(PhotonManager.OnPlayerFailedToJoinRoom, OnPlayerFailedToJoinRoom);
        Listen(PhotonManager.OnBotRemoved, OnBotRemoved);
    }

    void OnPlayerConnected(RoomMember player, PhotonPlayerData photonData, bool hasRejoined)
    {
        Hide(bDelayed: true);   // closes the waiting panel
        if (!player.IsLocal)
        {
            if (PhotonManager.IsMaster && !hasRejoined && !photonData.IsBot && IsTooLate)
            {
                PhotonManager.Instance!.Kick(player.Number);
                return;
            }
        }
        else
        {
            lastActivityTime = Time.RealNow;
            IsJoiningRoom = false;
            retryDisconnectCount = 0;
            reJoinTryCount = 0;
            var continues = hasRejoined ? CatchUpAfterReturn(photonData) : Enter(photonData);
            if (!continues)
                return;
        }

        LoadPicture(player.Number, replacesCurrent: !hasRejoined);
        if (!hasRejoined)
            foreach (var bot in PhotonManager.Instance!.PlayersData.Values.Where(member => member.IsBot))
                PersistentDataManager.AddBotPVP(bot.NickName);
    }

    /// <summary>Pays the entry fee, and shows the room's current screen. False when the player can't stay.</summary>
    bool Enter(PhotonPlayerData me)
    {
        UpdateCost();
        if ((!me.IsBot && IsTooLate) || !Pay())
        {
            QuitAndGoHome();
            return false;
        }

        if (ScreenForAll != ShownScreen)
            CatchUp();
        else
            SendMemberScreen(me, ScreenForAll, PhotonManager.SubScreen);

        return true;
    }

    bool Pay()
    {
        if (!FightCostDeducted)
        {
            var isFree = matchCurrValue < 1;
            FightCostDeducted = isFree || PayCost();
        }

        return FightCostDeducted;
    }

    bool PayCost() => IsPlayWithFriends
        ? PersistentDataManager.TryPurchase(matchCurrType, matchCurrValue, "", "", 0)
        : MatchDeposit.Pay(matchCurrType, matchCurrValue);

    /// <summary>Tells the room which screen this one member sees, if that has changed.</summary>
    static void SendMemberScreen(PhotonPlayerData? member, eScreen screen, int subScreen)
    {
        if (member?.screen != screen)
            member?.UpdateScreen(screen, subScreen);
    }

    static void SwitchTo(eScreen screen, int subScreen = 0) => PhotonManager.SwitchToScreen(screen, subScreen, isForced: true);

    static void CatchUp() => SwitchTo(ScreenForAll, PhotonManager.SubScreen);

    static void PreviewResult() => MessageManagerScript.PVPGamePreviewResult(MissionState.PVP_Preview_Result);

    static void QuitAndGoHome()
    {
        PhotonManager.Quit();
        GoHome();
    }

    static void GoHome() => RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(eScreen.Home), "Home");

    void OnPlayerDisconnected()
    {
        if (PhotonManager.IsUserActive || PhotonManager.Instance is not { } manager)
            return;

        var shown = ShownScreen;
        var canReturn = manager.CanReconnectScreen(shown);
        if (manager.DisconnectedManually || !canReturn)
            RoomCode = "";

        if (IsFlying && shown is >= eScreen.Ingame and <= eScreen.MatchStart)
            PersistentDataManager.CanFireWeapon = false;

        if (manager.DisconnectedManually)
            return;

        var reconnectsByItself = manager.CanRecoverDisconnect;
        var hasFailedToEnter = !manager.WasConnectedToRoom && !IsMatchStarted && IsOnline && shown == eScreen.MatchMaking && !reconnectsByItself;
        if (hasFailedToEnter)
            retryDisconnectCount++;

        if (hasFailedToEnter && retryDisconnectCount > MaxConnectionLosses)
        {
            Abandon(manager.DisconnectCauseStr, refunds: true, "Label_ServerDisconnect");
            outageMessage = returnMessage;
            return;
        }

        if (shown == eScreen.None || (IsAttemptRunning && isRejoinAttempt))
            return;

        var isReturning = ReJoinRoom();
        if (!isReturning && !IsAttemptRunning && (canReturn || shown is eScreen.Home or eScreen.PlayWithFriends))
            ConnectToServer("");
    }

    void Abandon(string reason, bool refunds, string label) => Abandon(reason, refunds, label + "_Title", label + "_Body");

    void Abandon(string reason, bool refunds, string title, string body)
    {
        RefundAndGoToHome(reason, refunds);
        returnMessage = D_Panel_SimpleOk.Open(title, body, backKeyAnswers: true);
    }

    /// <summary>Ends the match for a player whose seat is gone. They hear of it at the home of matches.</summary>
    void LoseMatch(bool roomStillExists)
    {
        if (!isStartKnownToRoom)
            earlyEndMessage = ("Label_ServerDisconnect_Title", "Label_ServerDisconnect_Body");
        else if (roomStillExists)
            earlyEndMessage = ("Label_ServerDisconnect_Title", "Match_RuleReturn");
        else
            earlyEndMessage = ("Match_Gone_Title", "Match_Gone_Body");

        SwitchTo(eScreen.MatchEnd);
    }

    void ShowEarlyEndMessage()
    {
        if (earlyEndMessage is { } reason)
            returnMessage = D_Panel_SimpleOk.Open(reason.Title, reason.Text, backKeyAnswers: true);

        earlyEndMessage = null;
    }

    /// <summary>Runs also when the player has left, or was removed.</summary>
    void OnPlayerFailedToJoinRoom(short returnCode, string message, PhotonManager.eState state)
    {
        RoomCode = "";
        Hide();
        var shown = ShownScreen;
        if (IsLoadingBattlefield)
            return;   // there is nothing to end yet

        if (shown is >= eScreen.Ingame and <= eScreen.MatchEnd)
            EndFlightWithoutRoom(returnCode, isEndExplained: shown == eScreen.MatchEnd || state == PhotonManager.eState.ROOM_JOINED);
        else if (shown is eScreen.MatchMaking or eScreen.PreFight)
            FindOtherRoomOrAbandon(shown, returnCode, message, state);
    }

    /// <summary>False if the room is gone. The same code comes when this client has left a room that still exists, such as after a return that came too late.</summary>
    static bool RoomStillExists(short returnCode) => returnCode != PhotonManager.RoomGoneCode || PhotonManager.Instance!.DisconnectedManually;

    /// <summary><paramref name="isEndExplained"/>: the player has seen the end, or was taken out of the room for idling, which has its own message.</summary>
    void EndFlightWithoutRoom(short returnCode, bool isEndExplained)
    {
        if (isEndExplained)
            SwitchTo(eScreen.MatchEnd);
        else
            LoseMatch(RoomStillExists(returnCode));
    }

    void FindOtherRoomOrAbandon(eScreen shown, short returnCode, string message, PhotonManager.eState state)
    {
        if (IsLostRoomGone(returnCode, shown, state))
            ReplaceLostRoom();
        else if (returnCode == PhotonManager.TooManyAttemptsCode && shown == eScreen.MatchMaking)
            Abandon($"{returnCode} {message}", refunds: true, "Key_ServerFail", "Label_SignIn_TooOften");
        else
            Abandon($"{returnCode} {message}", refunds: returnCode != PhotonManager.AlreadyInsideCode, returnCode switch
            {
                PhotonManager.NoMatchingRoomCode => "Label_NoSuchRoom",
                PhotonManager.AlreadyInsideCode => "Label_AlreadyInside",
                _ => RoomStillExists(returnCode) ? "Label_RoomNotAvailable" : "Match_Gone",
            });
    }

    /// <summary>Whether a player who was lost before the flight can't return because the room is no more.</summary>
    public static bool IsLostRoomGone(short returnCode, eScreen shown, PhotonManager.eState state) =>
        returnCode == PhotonManager.RoomGoneCode && shown == eScreen.MatchMaking && PhotonManager.CanUserReJoinRoom
        && state is PhotonManager.eState.RE_CONNECTING_TO_MASTER or PhotonManager.eState.RE_JOINING_ROOM;

    /// <summary>Opens the lost room again. If that has failed before, the player goes to any other.</summary>
    void ReplaceLostRoom()
    {
        ClearPendingPictures();
        reJoinTryCount++;
        var isLastTry = reJoinTryCount > 1;
        if (isLastTry && IsPlayWithFriends)
        {
            LeaveFriendsMode();
            RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(eScreen.MatchMaking));   // which no longer shows the code
        }

        JoinOrCreateRoom(isLastTry ? "" : PhotonManager.Instance!.LastJoinedRoomName, MaxPlayers, "");
    }

    /// <summary>Takes the player out of the room before the flight, as they wish.</summary>
    public void LeaveRoom()
    {
        ForfeitEntryFee();
        RefundAndGoToHome("LEFT", bRefund: true);
    }

    /// <summary>Keeps the fee of a friends' match that the player leaves. A player whose connection was lost still gets it back.</summary>
    void ForfeitEntryFee()
    {
        if (IsPlayWithFriends && PhotonManager.IsUserActive)
            FightCostDeducted = false;   // then nothing is paid back
    }

    /// <summary>Leaves the room for the home of matches. Pays the entry fee back only if <paramref name="bRefund"/> is true. Does nothing once the player flies.</summary>
    public void RefundAndGoToHome(string reason, bool bRefund)
    {
        if (ShownScreen > eScreen.PreFight || !PhotonManager.IsInitialized)
            return;

        Report(reason);
        PhotonManager.Quit();
        if (!bRefund)
        {
            MatchDeposit.Spend();
            FightCostDeducted = false;
        }

        Hide();
        ResetData();   // pays the entry fee back, unless it is forfeited
        PVP_MultiplayerData.ClosePopups();   // popups of the room make no sense at home
        GoHome();
    }

    void Report(string reason)
    {
        var manager = PhotonManager.Instance!;
        var isInRoom = PhotonManager.IsUserConnectedToRoom;
        HVPluginsManager.SendAnalyticsEvent("PVP_GO_TO_HOME", string.Join(';', Clean(manager.NickName), ShownScreen, ScreenForAll, PhotonManager.IsUserConnected,
            PhotonManager.IsUserConnected ? manager.ConnectedRegion : "", PhotonManager.CurrentRoomName, isInRoom ? PhotonManager.UsersConnectedInRoom : 0,
            IsPlayWithFriends ? "PlayWithFriends" : "PlayOnline", IsOnline, manager.DisconnectedManually, PhotonManager.CanUserReJoinRoom, Clean(reason)));

        static string Clean(string words) => words.Replace(';', ',');   // semicolons separate the values
    }
}
