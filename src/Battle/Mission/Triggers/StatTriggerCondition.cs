namespace Kestrova;

/// <summary>A statistic that must reach a threshold once.</summary>
public sealed class StatTriggerCondition
{
    public StatTriggerKey m_StatKey;
    public float m_TriggerThreshold;

    /// <summary>The statistic's value so far, compared with the threshold.</summary>
    public float m_TriggerCount;

    public bool m_Complete;

    StatsKey? statistic;

    public StatsKey Statistic => statistic ??= StatsKey.Parse(m_StatKey switch
    {
        StatTriggerKey.Score => "MissionScore",
        StatTriggerKey.ScoreCombo => "MissionScoreCombo",
        StatTriggerKey.EnemiesAtPont => "EnemiesAtPoint",
        StatTriggerKey.ZombieEnemiesKilled => "AnyZombieEnemiesKilled",
        _ => $"{m_StatKey}",
    });
}
