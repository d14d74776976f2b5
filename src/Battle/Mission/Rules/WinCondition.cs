namespace Kestrova;

/// <summary>What wins a mission.</summary>
public enum WinCondition
{
    None, EnemiesKilled, EnemiesRemaining, AlliesAtPoint, AlliesRescued, TimeExpired, ResourcesGathered, RaidersKilled,
    RaidersRemaining, MissionScore, MissionScoreCombo, MissionScoreComboKills, EnemyKilledAtPoint, CompleteAllChallenges,
}
