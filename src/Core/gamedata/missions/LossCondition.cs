namespace Kestrova;

/// What loses a mission.
public enum LossCondition
{
    None, AlliesKilled, AlliesRemaining, EnemyAtPoint, TimeExpired, BuildingsDestroyed, RaidersAtPoint,
    EnemiesKilled, EnemiesRemaining, WeaponOverheated, WeaponFired, RPGFiredByEnemy, AlertAllies,
}
