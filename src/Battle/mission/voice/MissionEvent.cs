namespace Kestrova;

/// What the radio has lines of its own for.
public enum MissionEvent
{
    None, MissionStart, MissionFail_AlliesKilled, MissionComplete, AllySpawned, AllyKilledByEnemy, AllyKilledByPlayer,
    EnemyVehicleSpawned, EnemyInfantrySpawned,
}
