namespace Kestrova;

/// <summary>What triggers do.</summary>
public enum MissionAction
{
    None, SetActive, SetInactive, SetWaveSpawnerActive, SetLayer, SendMessage, ShowHUDMessage, SetInactiveAfterDelay, Destroy,

    /// <summary>Lets units go that have stood still until then.</summary>
    SetTraversalMode,
}
