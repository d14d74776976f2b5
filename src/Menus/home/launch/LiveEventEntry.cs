namespace Kestrova;

/// The way to the live events: for players with a network, an account, a name and enough experience. Of problems on the
/// way it tells one at a time.
public sealed class LiveEventEntry : Component
{
    public const string Events = "LeveEventScreen_UGUI";
    const string ChooseName = "LoginScreen_UGUI", Login = "current_logged_in_user_id";

    SceneObject? popUpObj { get => field.Live(); set; }

    protected override void OnCreated()
    {
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, _) =>
            FailLogin("Label_Caution", "Server_error_Msg", GOTOLiveEvent, "Label_StoreRetry"));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, _) => FailLogin("Label_NotConnectedTitle", "Label_NotConnectedBody"));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, _) => TellOfMaintenance());
        Listen(HV_AsyncMultiplayer.OnCurrentTimeFailureEvent, (_, _, _) =>
        {
            if (!HV_AsyncMultiplayer.IsInitialized)
                TellOfMaintenance();
        });
    }

    void FailLogin(string title, string body, Action? ok = null, string okLabel = "")
    {
        if (!Rudid_LiveEventController.Instance.m_bIsLoginProcessStarted)
            return;
        PopupSpawner.CloseLoadingPopup();
        HV_AsyncMultiplayer.Instance?.Logout();
        Tell(title, body, ok, okLabel);
    }

    void TellOfMaintenance() => Tell("Label_UnderMaintenance_Title", "Label_UnderMaintenance_Body");

    void Tell(string title, string body, Action? ok = null, string okLabel = "")
    {
        if (popUpObj != null)
            return;
        D_Panel_SimpleOk.Open(title, body, ok, okLabel: okLabel);
        popUpObj = Q_StateManager.self?.CurrentActivePopup;
    }

    public static void GOTOLiveEvent()
    {
        if (Q_StateManager.self?.LastScreen?.Name == Events || PersistentDataManager.playerData is not { } player)
            return;
        if (!Utility.CheckInternetConnectionWithOutHittingURL())
        {
            D_Panel_SimpleOk.Open("Label_NotConnectedTitle", "Label_NotConnectedBody");
            return;
        }
        player.LoadBXUSerData();
        var least = HVGameVariable.Instance.LE_Unlock_LevelNumber;
        if (Prefs.GetText(Login) == "")
            D_Panel_SimpleOk.Open("Label_LE_NotLog_Title", "Lable_LE_NotLog_Body");
        else if (PersistentDataManager.GetPlayerLevel() < least)
            D_Panel_SimpleOk.Open("LE_Info_Title_Label",
                string.Format(LocalizationPlatform.GetTranslatedText("LE_Info_Unlock_player_Level"), least), useBackInput: true);
        else if (HV_AsyncMultiplayer.Instance is not { bIsLoggedIn: true } online)
        {
            if (player.HV_AM_userName == "")
                D_Panel_SimpleOk.Open("LE_Info_Title_Label", "Lable_LE_NotLog_Body");
        }
        else if (!player.ISUserDisplayNameCreated)
            RUDID_PanelManager.ActivatePopUp(ChooseName);
        else
            Enter(online);
    }

    static void Enter(HV_AsyncMultiplayer online)
    {
        online.UpdateProfileScores(online.userName, new Dictionary<string, string>
        {
            ["level"] = $"{PersistentDataManager.GetPlayerLevel()}",
            ["xp"] = $"{(int)PersistentDataManager.GetPlayerExperiencePoints()}",
            ["x1"] = "4000",
        }, null, null);
        if (!EventManager.bIsInitialized)
            online.GetRunningLeagues_HV(null);
        RUDID_PanelManager.GoToState(Events);
        RudidFireBaseEvent.HomeHUDPanelButonAction("Events");
    }
}
