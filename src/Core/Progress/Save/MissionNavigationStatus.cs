namespace Kestrova;

/// <summary>An unlocked mission that its mode's screen still has to show.</summary>
public sealed class MissionNavigationStatus
{
    public GameMode GMode = GameMode.None;
    public string SelectedMission = "";
    public bool IsNavigate;
}
