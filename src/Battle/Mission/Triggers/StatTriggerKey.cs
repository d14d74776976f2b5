namespace Kestrova;

/// <summary>The statistics that triggers watch.</summary>
public enum StatTriggerKey
{
    Score, ScoreCombo, FiredAny,

    /// <summary>The number of shots from the drone's weapons that do damage.</summary>
    FiredAnyDamage,
    AlliesAtPoint, EnemiesAtPont, AlliesRemaining, EnemiesKilled,
    EnemiesRemaining, ZombieEnemiesKilled, ResourcesGathered, ResourcesOpened,
    RadarEnemiesKilled, SAMEnemiesKilled, BunkerEnemiesKilled,
}
