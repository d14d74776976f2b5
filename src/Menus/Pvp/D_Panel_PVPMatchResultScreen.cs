namespace Kestrova;

/// <summary>The result of a match: all players in their order, with their prizes. The room isn't needed any more.</summary>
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

    /// <summary>Handles Esc, but only while this is the active screen: a player who has left the match is already on the way home.</summary>
    protected override void OnFrame()
    {
        if (Q_StateManager.activeScreen == Owner && Keys.TakePress(Key.Escape))
            GoToRewardScreen();
    }

    static void GoToRewardScreen() => PVP_MultiplayerData.GoTo(eScreen.Rewards);
}
