namespace Kestrova;

/// <summary>An unlocked mission that its mode's screen still has to show.</summary>
public sealed class MissionNavigationStatus
{
    public GameMode GMode = GameMode.None;
    public string SelectedMission = "";

    /// <summary>Whether the mission still waits to be shown.</summary>
    public bool IsNavigate;
}
