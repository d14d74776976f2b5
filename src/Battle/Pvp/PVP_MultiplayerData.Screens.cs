namespace Kestrova;

/// <summary>All players of a match go through the same screens. The master leads; players who lag behind are told again.</summary>
public sealed partial class PVP_MultiplayerData
{
    string currentScreenPrefab = "";

    /// <summary>True while the battlefield is being loaded. Until it is there the player can go nowhere else.</summary>
    public bool IsLoadingBattlefield { get; private set; }

    /// <summary>
    /// The screen of the match to which this player was last sent. What is displayed may lag behind; <see cref="GetCurrentScreenType"/> tells that.
    /// </summary>
    public eScreen currentScreen { get; private set; }
    public int currentSubScreen { get; private set; }

    /// <summary>Real time at which the match began; 0 until then.</summary>
    public float MatchStartTime { get; private set; }

    /// <summary>Real time at which the match ended; 0 until then.</summary>
    public float MatchEndTime { get; private set; }

    public static string GetScreenName(eScreen type) => type switch
    {
        eScreen.Home => "PVPHomeScreen_UGUI",
        eScreen.PlayWithFriends => "PVP_PlayWithFriend_UGUI",
        eScreen.MatchMaking => "PVPMatchMakingScreen_UGUI",
        eScreen.PreFight => "PVPPrefightScreen_UGUI",
        eScreen.Ingame or eScreen.MatchCountDown or eScreen.MatchStart => MatchHud.Name,
        eScreen.ResultPreview => "PVPIngameResultScreen_UGUI",
        eScreen.MatchEnd => "FadeToBlackScreen_UGUI",
        eScreen.Result => "PVPMatchResultScreen_UGUI",
        eScreen.Rewards => "PVPRewardScreen_UGUI",
        eScreen.WagerRewards => "PVPWagerRewardScreen_UGUI",
        eScreen.OTOScreen => "PVPOneTimeOfferPopup_UGUI",
        _ => "",
    };

    /// <summary>The HUD stands for the battlefield, whatever happens there. The offer after a match counts as no screen of the match.</summary>
    public static eScreen GetScreenType(string name)
    {
        for (var type = eScreen.Home; type <= eScreen.WagerRewards; type++)
            if (GetScreenName(type) == name)
                return type;

        return eScreen.None;
    }

    public static string GetCurrentScreenName => Q_StateManager.activeScreen?.Name ?? "";
    public static eScreen GetCurrentScreenType => GetScreenType(GetCurrentScreenName);

    /// <summary>Call it when matchmaking opens: the next match has times of its own.</summary>
    public void ForgetMatchTimes()
    {
        MatchStartTime = 0;
        MatchEndTime = 0;
    }

    void OnSwitchToScreen(ScreenData screen, bool isForced)
    {
        var requested = screen.cs;
        var shown = GetCurrentScreenType;
        if (requested == eScreen.None)
            return;

        if (shown == requested)
            SendMyScreen(requested, subScreen: screen.ss, onlyForward: false);
        else if (shown > requested && !isForced)
            SendMyScreen(shown, currentSubScreen, onlyForward: false);
        else
            Follow(screen, shown);
    }

    void Follow(ScreenData screen, eScreen shown)
    {
        currentScreen = screen.cs;
        currentSubScreen = screen.ss;
        switch (screen.cs)
        {
            case eScreen.Ingame or eScreen.MatchCountDown or eScreen.MatchStart:
                if (screen.cs == eScreen.MatchStart && MatchStartTime <= 0)
                {
                    MatchStartTime = Time.RealNow;
                    MatchEndTime = 0;
                }

                if (IsLoadingBattlefield)
                    break;

                if (shown <= eScreen.PreFight)
                {
                    PrepareMatch();
                    GoToMission();
                }
                else
                    SendMyScreen(screen.cs, screen.ss, onlyForward: true);

                break;
            case eScreen.MatchEnd:
                ClosePopups();
                if (MatchEndTime <= 0)
                    MatchEndTime = Time.RealNow;

                EndMatch(shown);
                SendMyScreen(screen.cs, screen.ss, onlyForward: true);
                break;
            case eScreen.Result:
                OpenResult();
                break;
            default:
                if (screen.cs == eScreen.ResultPreview)
                    ClosePopups();

                Open(screen.cs, screen.cs);
                break;
        }
    }

    /// <summary>Closes all popups for the next screen. Neither the pause, the shop nor the question whether to pay for the drone may stand over the results.</summary>
    public static void ClosePopups()
    {
        foreach (var popup in Q_StateManager.self?.popUpHistory.Reverse().ToList() ?? [])
            if (popup.Get<CanvasPopupPause>() is { } pause)
                pause.Resume();
            else if (popup.Get<GenricLoadingPopUp>() == null)   // a lost player still waits for the connection
                RUDID_PanelManager.DeactivatePopUp(popup);
    }

    void SendMyScreen(eScreen screen, int subScreen, bool onlyForward)
    {
        if (PhotonManager.IsUserConnectedToRoom && PhotonManager.Instance!.GetPlayerData(MyActorNumber) is { } me
            && (onlyForward ? me.screen < screen : me.screen != screen))
            me.UpdateScreen(screen, subScreen);
    }

    /// <summary>Opens a screen. The others are told that the player is at <paramref name="tag"/>.</summary>
    void Open(eScreen screen, eScreen tag)
    {
        if (GetScreenName(screen) is not { Length: > 0 } name)
            return;

        currentScreenPrefab = name;
        RUDID_PanelManager.CallFunction(PanelFunctions.GoToState, [name], $"{tag}");
    }

    bool IsPrizePaid => MyPlayerTriggers?.IsTriggerSet(PVP_PlayerTriggers.eTriggers.Rewarded) == true;

    /// <summary>A player who wasn't paid has no result to see, and one who is out of the room only the rewards.</summary>
    eScreen ResultToShow
    {
        get
        {
            if (!PhotonManager.IsInitialized)
                return eScreen.Result;

            if (!IsPrizePaid)
                return eScreen.Home;

            return PhotonManager.IsUserConnectedToRoom ? eScreen.Result : eScreen.Rewards;
        }
    }

    public string ScreenAfterFlight => GetScreenName(ResultToShow == eScreen.Home ? eScreen.Home : eScreen.Result);

    void OpenResult()
    {
        var shown = ResultToShow;
        if (shown != eScreen.Result)
            SwitchToScreen(shown);

        Open(shown, eScreen.Result);
    }

    /// <summary>Takes this player alone to a screen, whatever the others see.</summary>
    public static void GoTo(eScreen screen)
    {
        if (!PhotonManager.SwitchToScreen(screen, isForced: true))
            RUDID_PanelManager.GoToState(GetScreenName(screen));
    }

    void SwitchToScreen(eScreen screen)
    {
        currentScreen = screen;
        currentSubScreen = 0;
        PhotonManager.SwitchToScreen(screen, isForced: screen != eScreen.Result);
    }

    void OnScreenChange(string screen, string tag)
    {
        var type = GetScreenType(screen);
        if (type != eScreen.None)
            IsLoadingBattlefield = false;

        if (PersistentDataManager.gameMode != GameMode.PVPMode || !PhotonManager.IsInitialized)
            return;

        if (tag == "" && type == eScreen.Ingame && PhotonManager.IsUserConnectedToRoom)
            tag = $"{eScreen.Ingame}";

        if (tag == "")
            return;

        if (Enum.TryParse<eScreen>(tag, ignoreCase: true, out var meant) && (type == meant || screen == currentScreenPrefab))
        {
            currentScreen = meant;
            currentScreenPrefab = screen;
            PhotonManager.Instance!.GetPlayerData(MyActorNumber)?.UpdateScreen(meant, currentSubScreen);
        }

        if (type == eScreen.Result)
            SwitchToScreen(ResultToShow);
        else if (type == eScreen.ResultPreview)
        {
            MyPlayerTriggers?.SetTrigger(PVP_PlayerTriggers.eTriggers.PreviewResult, bUpdateNow: true);
            SaveOutstandingPrize();
        }
    }

    void GoToMission()
    {
        Q_Event.Log(Q_EventId.ANALYTICS, "PlayGame");
        var mission = PersistentDataManager.GetCurrentMissionStaticData();
        Prefs.Set(LoadingScene.NextSceneKey, mission?.sceneName ?? "");
        Prefs.Set(LoadingScene.NextPlaceKey, mission?.sceneArtName ?? "");
        if (mission != null && PersistentDataManager.GetCompletedObjectivesForAMission(mission.pk) is not { Count: > 0 })
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.INCOMPLETE_MISSION_PN, mission.nameKey, clearAll: true);

        if (mission == null || !Scene.CanLoad(mission.sceneName))
            return;

        IsLoadingBattlefield = true;
        Scene.Load("loading");
    }
}
