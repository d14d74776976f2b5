namespace Kestrova;

/// <summary>An unlocked mission that its mode's screen still has to show.</summary>
public sealed class MissionNavigationStatus
{
    public GameMode GMode = GameMode.None;
    public string SelectedMission = "";

    /// <summary>False once the screen has shown the mission.</summary>
    public bool IsNavigate;
}
