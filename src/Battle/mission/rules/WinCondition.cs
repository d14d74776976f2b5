namespace Kestrova;

/// What wins a mission.
public enum WinCondition
{
    None, EnemiesKilled, EnemiesRemaining, AlliesAtPoint, AlliesRescued, TimeExpired, ResourcesGathered, RaidersKilled,
    RaidersRemaining, MissionScore, MissionScoreCombo, MissionScoreComboKills, EnemyKilledAtPoint, CompleteAllChallenges,
}
