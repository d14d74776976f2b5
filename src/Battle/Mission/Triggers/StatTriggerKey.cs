namespace Kestrova;

/// <summary>The statistics that triggers watch.</summary>
public enum StatTriggerKey
{
    Score, ScoreCombo, FiredAny, FiredAnyDamage, AlliesAtPoint, EnemiesAtPont, AlliesRemaining, EnemiesKilled,
    EnemiesRemaining, ZombieEnemiesKilled, ResourcesGathered, ResourcesOpened,
    RadarEnemiesKilled, SAMEnemiesKilled, BunkerEnemiesKilled,
}
