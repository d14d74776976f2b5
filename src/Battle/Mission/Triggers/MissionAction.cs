namespace Kestrova;

/// <summary>What triggers do.</summary>
public enum MissionAction
{
    None, SetActive, SetInactive, SetWaveSpawnerActive, SetLayer, SendMessage, ShowHUDMessage, SetInactiveAfterDelay, Destroy,

    /// <summary>Releases units that the trigger has held still since the mission began.</summary>
    SetTraversalMode,
}
