namespace Kestrova;

/// Where matches against others begin: what is flown, what it costs and pays, and how the player did so far.
public sealed partial class D_Panel_PVPHomeScreen : Q_Panel
{
    const string DownTime = "PUN_DOWN_TIME";

    static PVPFightData? Rules => PVP_ChallengesManager.Self.m_PVPCurrentFightData;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.OnCurrencyAdjust, ShowCost);
    }

    protected override void OnStarted()
    {
        if (PhotonManager.IsUserConnectedToRoom || PhotonManager.Instance is { WasConnectedToRoom: true })
            PhotonManager.Quit();
        PVP_ChallengesManager.Self.ClearData();
        PVP_ChallengesManager.LeaveMode();
        if (PluginsManager.GetVariableValue(DownTime) == "1")
        {
            PhotonManager.Quit();
            RUDID_PanelManager.GoToState("HomeScreen_UGUI");
            D_Panel_SimpleOk.Open("Label_UnderMaintenance_Title", "Label_UnderMaintenance_Body", useBackInput: true);
            return;
        }
        PhotonConnectionHandler.Instance?.ForgetCode();
        PhotonConnectionHandler.Instance?.ConnectToServer("");
        LocalPNManager.CancelPushNotification(RudidLocalPNType.PVP_UNLOCK);
        AudioManagerScript.PlayMusic(MusicTypes.PVP_BG_Music);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        if (Rules is { } rules)
            RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, $"{rules.m_eRudidEnum}");
        OneTimeOfferManager.Instance.ShowOneTimeOffer();   // for who came past it
    }

    public override void OnExit() => RudidWeaponManager.Instance?.DestoryModelOnScreenChange();

    /// Not into a match that the player has left.
    public override bool GoBack()
    {
        RUDID_PanelManager.GoToState("HomeScreen_UGUI");
        return true;
    }

    static void OnPlayWithFriend() => RUDID_PanelManager.GoToState(D_Panel_PVPPlayWithFriend.Name);

    /// Nothing is paid before there is a seat.
    static void GoToMatchMakingScreen()
    {
        if (MatchEntry.Check(PVPFightData.eFightMode.Online))
            RUDID_PanelManager.GoToState(D_Panel_PVPMatchMakingScreen.Name);
    }
}
