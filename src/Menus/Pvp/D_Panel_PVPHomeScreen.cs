namespace Kestrova;

/// <summary>The home screen of matches against others: the drone and the price of the next match, its prizes, and the player's record.</summary>
public sealed partial class D_Panel_PVPHomeScreen : Q_Panel
{
    const string DownTimeKey = "PUN_DOWN_TIME";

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
        PVP_ChallengesManager.ReturnToCampaignMode();
        if (PluginsManager.GetVariableValue(DownTimeKey) == "1")
        {
            PhotonManager.Quit();
            RUDID_PanelManager.GoToState(RUDID_PanelManager.HomeScreenName);
            D_Panel_SimpleOk.Open("Label_UnderMaintenance_Title", "Label_UnderMaintenance_Body", backKeyAnswers: true);
            return;
        }

        PhotonConnectionHandler.Instance?.LeaveFriendsMode();
        PhotonConnectionHandler.Instance?.ConnectToServer("");
        LocalPNManager.CancelPushNotification(RudidLocalPNType.PVP_UNLOCK);
        AudioManagerScript.PlayMusic(MusicTypes.PVP_BG_Music);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        if (Rules is { } rules)
            RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, $"{rules.m_eRudidEnum}");   // shows the drone behind the menu

        OneTimeOfferManager.Instance.ShowOneTimeOffer();   // the player may have skipped the offer's own screen
    }

    public override void OnExit() => RudidWeaponManager.Instance?.DestoryModelOnScreenChange();

    /// <summary>Goes home, never back into a match that the player has left.</summary>
    public override bool GoBack()
    {
        RUDID_PanelManager.GoToState(RUDID_PanelManager.HomeScreenName);
        return true;
    }

    static void OnPlayWithFriend() => RUDID_PanelManager.GoToState(D_Panel_PVPPlayWithFriend.Name);

    /// <summary>Looks for a match. The player pays only once they have a seat.</summary>
    static void GoToMatchMakingScreen()
    {
        if (MatchEntry.CanEnterOrExplain(PVPFightData.eFightMode.Online))
            RUDID_PanelManager.GoToState(D_Panel_PVPMatchMakingScreen.Name);
    }
}
