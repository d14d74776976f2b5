namespace Kestrova;

/// How a match has ended: all pilots in their order, and what each takes home. The room isn't needed any more.
public sealed partial class D_Panel_PVPMatchResultScreen : Q_Panel
{
    static PVP_ChallengesManager Match => PVP_ChallengesManager.Self;

    protected override void OnStarted()
    {
        HVProgressBar.HideProgressBar();
        AudioManagerScript.PlayMusic(MusicTypes.PVP_BG_Music);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        if (PhotonManager.IsInitialized)
            PhotonManager.Quit();
    }

    /// Whoever has left the match is on his way home already.
    protected override void OnFrame()
    {
        if (Q_StateManager.activeScreen == Owner && Keys.Take(Key.Escape))
            GoToRewardScreen();
    }

    static void GoToRewardScreen() => PVP_MultiplayerData.GoTo(eScreen.Rewards);
}
