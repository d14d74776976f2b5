namespace Kestrova;

/// Where the camera looks when a mission is decided.
public enum CameraPostionOnMissionEnd
{
    None = -1, FixPosition, LastAlliedDie, LastAliiedKiller, AlliesBackToHome, LastEnemyKillLocation,
}
