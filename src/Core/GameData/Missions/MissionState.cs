namespace Kestrova;

/// <summary>Where a mission stands. Screens and saves use the names.</summary>
public enum MissionState
{
    /// <summary>No mission has begun yet. As the end of a mission: the player has broken it off, which counts as a defeat.</summary>
    Invalid,

    Intro, CutScene,

    /// <summary>A lesson during which the player can steer.</summary>
    FTUE_WITH_GESTURE,

    /// <summary>A lesson during which the player can't steer.</summary>
    FTUE,

    Count_Down, InProgress,

    /// <summary>A victory, like <see cref="Completed_Survival"/>.</summary>
    Completed,

    /// <summary>The victory in a survival mission that lasted until the player's side fell.</summary>
    Completed_Survival,

    Failed_RudidKilled, Failed_AlliesKilled,

    /// <summary>Any defeat that has no state of its own, such as by a shot in a silent mission. The allies may all live.</summary>
    Failed_AlliesDefeated,

    Failed_EnemyAtPoint, Failed_TimeExpired,
    Failed_BuildingsDestroyed, Failed_VanDestroyed, Failed_ChallengesNotCompleted, MissionPaused,
    PVP_Preview_Result,

    /// <summary>The mission is decided, and ends in a moment.</summary>
    INtransit,
}
