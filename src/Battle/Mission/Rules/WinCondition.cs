namespace Kestrova;

/// <summary>What wins a mission.</summary>
public enum WinCondition
{
    None, EnemiesKilled,

    /// <summary>At most as many enemies are left as the rule says.</summary>
    EnemiesRemaining,
    AlliesAtPoint, AlliesRescued, TimeExpired, ResourcesGathered, RaidersKilled,

    /// <summary>At most as many raiders are left as the rule says.</summary>
    RaidersRemaining,
    MissionScore,

    /// <summary>Enough kills in a row, each soon after the previous one.</summary>
    MissionScoreCombo,

    /// <summary>Enough kills that came soon after another, in all rows of the mission together.</summary>
    MissionScoreComboKills,
    EnemyKilledAtPoint, CompleteAllChallenges,
}
