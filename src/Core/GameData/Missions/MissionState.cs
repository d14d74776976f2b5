namespace Kestrova;

/// <summary>Where a mission stands. Screens and saves use the names.</summary>
public enum MissionState
{
    Invalid, Intro, CutScene,

    /// <summary>A lesson during which the player can steer.</summary>
    FTUE_WITH_GESTURE,

    /// <summary>A lesson during which the player can't steer.</summary>
    FTUE,

    Count_Down, InProgress, Completed, Completed_Survival,
    Failed_RudidKilled, Failed_AlliesKilled,

    /// <summary>Also stands for losses that have no state of their own, such as a shot in a silent mission.</summary>
    Failed_AlliesDefeated,

    Failed_EnemyAtPoint, Failed_TimeExpired,
    Failed_BuildingsDestroyed, Failed_VanDestroyed, Failed_ChallengesNotCompleted, MissionPaused,
    PVP_Preview_Result, INtransit,
}
