namespace Kestrova;

/// <summary>A rule that wins the mission, as its file in data/missions describes it.</summary>
public sealed class PlannedWinRule : PlannedRule
{
    public WinCondition When;

    /// <summary>Takes the number of kills from the mission's objective, if that counts the same and the plan gives none.</summary>
    public void FillCount(MissionStaticData? mission)
    {
        var statistic = StatsKey.Parse(TypeInfoScript.StatisticPrefixes.GetValueOrDefault(Unit, $"{Unit}") + "EnemiesKilled");
        if (When == WinCondition.EnemiesKilled && Count == 0)
            Count = mission?.objective?.eventConditionStaticDataList.Find(condition => condition.statKey == statistic)?.target ?? 0;
    }
}
