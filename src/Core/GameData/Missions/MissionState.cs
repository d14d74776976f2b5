namespace Kestrova;

/// <summary>Where a mission stands. Screens and saves use the names.</summary>
public enum MissionState
{
    Invalid, Intro, CutScene, FTUE_WITH_GESTURE, FTUE, Count_Down, InProgress, Completed, Completed_Survival,
    Failed_RudidKilled, Failed_AlliesKilled, Failed_AlliesDefeated, Failed_EnemyAtPoint, Failed_TimeExpired,
    Failed_BuildingsDestroyed, Failed_VanDestroyed, Failed_ChallengesNotCompleted, MissionPaused,
    PVP_Preview_Result, INtransit,
}
