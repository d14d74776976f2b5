namespace Kestrova;

/// <summary>
/// The ways to others: live events and matches, for players with a network, an account, a name and enough experience. A login that is
/// begun here ends on another screen; the one at home (HomeEvent) is for nobody who waits. Of problems on the way it tells one at a time.
/// </summary>
public sealed class LiveEventEntry : Component
{
    public const string Events = "LeveEventScreen_UGUI";
    public const string Matches = "PVPHomeScreen_UGUI";

    SceneObject? popUpObj { get => field.Live(); set; }

    static bool IsUnderWay
    {
        get => Rudid_LiveEventController.Instance.m_bIsLoginProcessStarted;
        set => Rudid_LiveEventController.Instance.m_bIsLoginProcessStarted = value;
    }

    static string TargetScreen => PersistentDataManager.isLoginStartedFromPVP ? Matches : Events;

    protected override void OnCreated()
    {
        IsUnderWay = false;   // whatever was begun in another menu
        Listen(HV_AsyncMultiplayer.OnLoginSuccessEvent, (_, _) =>
        {
            if (IsUnderWay)
                GoIn();
        });
        Listen(HV_AsyncController.OnLoginGivenUp, () => FailLogin("Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, _) => FailLogin("Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, _) => FailLogin("Label_NotConnectedTitle", "Label_NotConnectedBody"));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, _) =>
        {
            if (IsUnderWay || HV_AsyncMultiplayer.IsInitialized)
                ShowMaintenance();
        });
        Listen(HV_AsyncMultiplayer.OnCurrentTimeFailureEvent, (_, _, _) =>
        {
            if (IsUnderWay && !HV_AsyncMultiplayer.IsInitialized)
                ShowMaintenance();
        });
    }

    void FailLogin(string title, string body)
    {
        if (!IsUnderWay)
            return;

        HV_AsyncMultiplayer.Instance?.Logout();
        Show(() => AskAgain(title, body));
    }

    void ShowMaintenance() =>
        Show(() => D_Panel_SimpleOk.Open("Label_UnderMaintenance_Title", "Label_UnderMaintenance_Body", LeaveEvents, useBackInput: true));

    /// <summary>Leaves the screen of live events: there is nothing to do there for now.</summary>
    static void LeaveEvents()
    {
        if (Q_StateManager.activeScreen?.Name == Events)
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
        if (IsUnderWay)
            PopupSpawner.CloseLoadingPopup();

        IsUnderWay = false;
    }

    /// <summary>The level from which on a place is open.</summary>
    public static int LevelFor(string screen) => screen switch
    {
        Events => HVGameVariable.Instance.LE_Unlock_LevelNumber,
        Matches => HVGameVariable.Instance.PVP_Unlock_LevelNumber,
        _ => 0,
    };

    public static bool IsOpen(string screen) => PersistentDataManager.GetPlayerLevel() >= LevelFor(screen);

    public static void GOTOLiveEvent() => GoTo(Events);
    public static void GOTOMatches() => GoTo(Matches);

    static void GoTo(string screen)
    {
        if (Q_StateManager.self?.LastScreen?.Name == screen || PersistentDataManager.playerData is null || IsUnderWay)
            return;

        PersistentDataManager.isLoginStartedFromPVP = screen == Matches;
        if (!Utility.CheckInternetConnectionWithOutHittingURL())
            AskAgain("Label_NotConnectedTitle", "Label_NotConnectedBody");
        else if (Login.Current is null)
            D_Panel_SimpleOk.Open("Label_LE_NotLog_Title", "Lable_LE_NotLog_Body", useBackInput: true);
        else if (!IsOpen(screen))
        {
            if (screen == Matches)
                RUDID_PanelManager.ActivatePopUp(D_Panel_PVPModeInfoPopup.Name);
            else
                D_Panel_SimpleOk.Open("LE_Info_Title_Label", LocalizationPlatform.GetTranslatedText("LE_Info_Unlock_player_Level")
                    .Fill($"{LevelFor(screen)}"), useBackInput: true);
        }
        else if (HV_AsyncMultiplayer.IsInitialized)
        {
            SendProgress(HV_AsyncMultiplayer.Instance!);
            GoIn();
        }
        else
            BeginLogin();
    }

    /// <summary>What follows is heard above.</summary>
    static void BeginLogin()
    {
        IsUnderWay = true;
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
            ["x1"] = "4000",
        }, null, null);
        if (!EventManager.bIsInitialized)
            online.GetRunningLeagues_HV(null);
    }

    static void GoIn()
    {
        EndLogin();
        if (PersistentDataManager.playerData!.ISUserDisplayNameCreated)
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
        RudidFireBaseEvent.HomeHUDPanelButonAction(TargetScreen == Matches ? "PVP" : "Events");
    }
}
