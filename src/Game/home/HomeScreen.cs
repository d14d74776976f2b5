namespace Kestrova;

/// Where the player starts from and comes back to.
public sealed partial class HomeScreen : Q_Panel
{
    protected override void OnStarted()
    {
        HVProgressBar.HideProgressBar();
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
    }
}
