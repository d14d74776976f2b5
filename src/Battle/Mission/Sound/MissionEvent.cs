namespace Kestrova;

/// <summary>Events for which the radio has lines of its own.</summary>
public enum MissionEvent
{
    None, MissionStart, MissionFail_AlliesKilled, MissionComplete, AllySpawned, AllyKilledByEnemy, AllyKilledByPlayer,
    EnemyVehicleSpawned, EnemyInfantrySpawned,
}
