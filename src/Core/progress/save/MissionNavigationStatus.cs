namespace Kestrova;

/// A mission that the screen of a mode has still to go to.
public sealed class MissionNavigationStatus
{
    public GameMode GMode = GameMode.None;
    public string SelectedMission = "";
    public bool IsNavigate;
}
