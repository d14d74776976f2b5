namespace Kestrova;

/// <summary>A mission that the screen of a mode has still to go to.</summary>
public sealed class MissionNavigationStatus
{
    public GameMode GMode = GameMode.None;
    public string SelectedMission = "";
    public bool IsNavigate;
}
