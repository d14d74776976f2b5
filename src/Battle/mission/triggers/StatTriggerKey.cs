namespace Kestrova;

/// The statistics that triggers watch.
public enum StatTriggerKey
{
    Score, ScoreCombo, FiredAny, FiredAnyDamage, AlliesAtPoint, EnemiesAtPont, AlliesRemaining, EnemiesKilled,
    EnemiesRemaining, ZombieEnemiesKilled, ResourcesGathered, ResourcesOpened,
    RadarEnemiesKilled, SAMEnemiesKilled, BunkerEnemiesKilled,
}
