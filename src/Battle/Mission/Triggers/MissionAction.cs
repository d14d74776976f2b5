namespace Kestrova;

/// <summary>What triggers do.</summary>
public enum MissionAction
{
    None, SetActive, SetInactive, SetWaveSpawnerActive, SetLayer, SendMessage, ShowHUDMessage,

    /// <summary>Hides its targets after the trigger's delay, not at once.</summary>
    SetInactiveDelay,
    Destroy,

    /// <summary>Releases units that the trigger has held still since the mission began.</summary>
    SetTraversalMode,
}
