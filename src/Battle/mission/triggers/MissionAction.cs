namespace Kestrova;

/// What triggers do.
public enum MissionAction
{
    None, SetActive, SetInactive, SetWaveSpawnerActive, SetLayer, SendMessage, ShowHUDMessage, SetInactiveDelay, Destroy,
    SetTraversalMode,
}
