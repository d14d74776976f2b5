namespace Kestrova;

/// <summary>What loses a mission.</summary>
public enum LossCondition
{
    None, AlliesKilled, AlliesRemaining, EnemyAtPoint, TimeExpired, BuildingsDestroyed, RaidersAtPoint,
    EnemiesKilled, EnemiesRemaining, WeaponOverheated, WeaponFired, RPGFiredByEnemy, AlertAllies,
}
