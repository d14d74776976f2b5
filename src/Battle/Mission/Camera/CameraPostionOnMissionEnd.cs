namespace Kestrova;

/// <summary>Where the camera looks when a mission is decided.</summary>
public enum CameraPostionOnMissionEnd
{
    None = -1, FixPosition, LastAlliedDie, LastAliiedKiller, AlliesBackToHome, LastEnemyKillLocation,
}
