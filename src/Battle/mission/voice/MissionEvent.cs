namespace Kestrova;

/// Events for which the radio has lines of its own.
public enum MissionEvent
{
    None, MissionStart, MissionFail_AlliesKilled, MissionComplete, AllySpawned, AllyKilledByEnemy, AllyKilledByPlayer,
    EnemyVehicleSpawned, EnemyInfantrySpawned,
}
