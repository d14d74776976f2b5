namespace Kestrova;

/// <summary>What triggers do.</summary>
public enum MissionAction
{
    None, SetActive, SetInactive, SetWaveSpawnerActive, SetLayer, SendMessage, ShowHUDMessage, SetInactiveDelay, Destroy,
    SetTraversalMode,
}
