namespace Kestrova;

/// <summary>
/// Opens live events and online matches. Players need a network, a login, a high enough rank and a name, and read of one problem at a
/// time. At home, <see cref="HomeEvent"/> logs in in the background.
/// </summary>
public sealed class LiveEventEntry : Component
{
    public const string EventScreenName = "LeveEventScreen_UGUI";
    public const string MatchScreenName = "PVPHomeScreen_UGUI";

    SceneObject? popUpObj { get => field.NullIfDestroyed(); set; }

    static bool IsLoggingIn
    {
        get => Rudid_LiveEventController.Instance.m_bIsLoginProcessStarted;
        set => Rudid_LiveEventController.Instance.m_bIsLoginProcessStarted = value;
    }

    static string TargetScreen => PersistentDataManager.isLoginStartedFromPVP ? MatchScreenName : EventScreenName;

    protected override void OnCreated()
    {
        IsLoggingIn = false;   // whatever was begun in another menu
        Listen(HV_AsyncMultiplayer.OnLoginSuccessEvent, (_, _) =>
        {
            if (IsLoggingIn)
                EnterOrAskName();
        });
        Listen(HV_AsyncController.OnLoginGivenUp, () => FailLogin("Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, _) => FailLogin("Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, _) => FailLogin("Label_NotConnectedTitle", "Label_NotConnectedBody"));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, _) =>
        {
            if (IsLoggingIn || HV_AsyncMultiplayer.IsInitialized)
                ShowMaintenance();
        });
        Listen(HV_AsyncMultiplayer.OnCurrentTimeFailureEvent, (_, _, _) =>
        {
            if (IsLoggingIn && !HV_AsyncMultiplayer.IsInitialized)
                ShowMaintenance();
        });
    }

    void FailLogin(string title, string body)
    {
        if (!IsLoggingIn)
            return;

        HV_AsyncMultiplayer.Instance?.Logout();
        Show(() => AskAgain(title, body));
    }

    void ShowMaintenance() =>
        Show(() => D_Panel_SimpleOk.Open("Label_UnderMaintenance_Title", "Label_UnderMaintenance_Body", LeaveEvents, backKeyAnswers: true));

    /// <summary>Leaves the screen of live events: there is nothing to do there for now.</summary>
    static void LeaveEvents()
    {
        if (Q_StateManager.activeScreen?.Name == EventScreenName)
            D_Panel_LiveEventScreen.Leave();
    }

    void Show(Action open)
    {
        EndLogin();
        if (popUpObj != null)
            return;

        open();
        popUpObj = Q_StateManager.self?.CurrentActivePopup;
    }

    static void AskAgain(string title, string body) =>
        D_Panel_SimpleYesNo.Open(title, body, () => GoTo(TargetScreen), yesLabel: "Label_StoreRetry", noLabel: "Label_NotNow");

    static void EndLogin()
    {
        if (IsLoggingIn)
            PopupSpawner.CloseLoadingPopup();

        IsLoggingIn = false;
    }

    /// <summary>The player's level from which the screen is open.</summary>
    public static int LevelFor(string screen) => screen switch
    {
        EventScreenName => HVGameVariable.Instance.LE_Unlock_LevelNumber,
        MatchScreenName => HVGameVariable.Instance.PVP_Unlock_LevelNumber,
        _ => 0,
    };

    public static bool IsUnlocked(string screen) => PersistentDataManager.GetPlayerLevel() >= LevelFor(screen);

    public static void GOTOLiveEvent() => GoTo(EventScreenName);
    public static void GOTOMatches() => GoTo(MatchScreenName);

    static void GoTo(string screen)
    {
        var isOpenAlready = Q_StateManager.self?.LastScreen?.Name == screen;
        if (isOpenAlready || PersistentDataManager.playerData is null || IsLoggingIn)
            return;

        PersistentDataManager.isLoginStartedFromPVP = screen == MatchScreenName;
        if (!Utility.CheckInternetConnectionWithOutHittingURL())
            AskAgain("Label_NotConnectedTitle", "Label_NotConnectedBody");
        else if (CloudSave.IsSignedOut)
        {
            if (screen == MatchScreenName)
                AccountPopup.SignInAgain("Label_Sign_Up", GOTOMatches);
            else
                D_Panel_SimpleOk.Open("Label_LE_NotLog_Title", "Lable_LE_NotLog_Body", backKeyAnswers: true);
        }
        else if (Login.Current is null)   // the services haven't answered yet; a save logs the player in first
            PopupSpawner.WaitFor("Label_PleaseWait", GameSync.SaveGameOnServer, () => GoTo(screen), () => AskAgain("Label_Caution", "Server_error_Msg"));
        else if (!IsUnlocked(screen))
        {
            if (screen == MatchScreenName)
                RUDID_PanelManager.ActivatePopUp(D_Panel_PVPModeInfoPopup.Name);
            else
                D_Panel_SimpleOk.Open("LE_Info_Title_Label", LocalizationPlatform.FormatText("LE_Info_Unlock_player_Level", $"{LevelFor(screen)}"), backKeyAnswers: true);
        }
        else if (HV_AsyncMultiplayer.IsInitialized)
        {
            SendProgress(HV_AsyncMultiplayer.Instance!);
            EnterOrAskName();
        }
        else
            BeginLogin();
    }

    /// <summary>Starts the login. The listeners in <see cref="OnCreated"/> get its result.</summary>
    static void BeginLogin()
    {
        IsLoggingIn = true;
        PopupSpawner.ShowLoadingPopup("Label_PleaseWait");
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
    }

    static void SendProgress(HV_AsyncMultiplayer online)
    {
        online.UpdateProfileScores(online.userName, new Dictionary<string, string>
        {
            ["level"] = $"{PersistentDataManager.GetPlayerLevel()}",
            ["xp"] = $"{(int)PersistentDataManager.GetPlayerExperiencePoints()}",
            ["x1"] = "4000",   // always the same: this game has no use for the score
        }, null, null);
        if (!EventManager.bIsInitialized)
            online.GetRunningLeagues_HV(null);
    }

    static void EnterOrAskName()
    {
        EndLogin();
        if (PersistentDataManager.playerData!.ISUserDisplayNameCreated)   // a name from the profile isn't enough
            Enter();
        else
            D_Panel_LoginScreen.Open(new(TakeName, PlayerName.IsChosen ? PersistentDataManager.GetCustomDisplayName()! : ""));
    }

    static void TakeName(string name)
    {
        PlayerName.Choose(name);
        D_Panel_Toast.SetText("Key_Login Successfully");
        RUDID_PanelManager.ActivatePopUp(D_Panel_Toast.Name);
    }

    /// <summary>Opens the screen that the player wanted.</summary>
    public static void Enter()
    {
        RUDID_PanelManager.GoToState(TargetScreen);
        RudidFireBaseEvent.HomeHUDPanelButonAction(TargetScreen == MatchScreenName ? "PVP" : "Events");
    }
}
