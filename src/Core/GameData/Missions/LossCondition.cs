namespace Kestrova;

/// <summary>What loses a mission.</summary>
public enum LossCondition
{
    None, AlliesKilled, AlliesRemaining, EnemyAtPoint, TimeExpired, BuildingsDestroyed, RaidersAtPoint,
    EnemiesKilled, EnemiesRemaining, WeaponOverheated, WeaponFired, RPGFiredByEnemy,

    /// <summary>A raiders' scout has called the other raiders. These are its allies, not the player's.</summary>
    AlertAllies,
}
