namespace Kestrova;

public sealed class PlannedWin : PlannedRule
{
    public WinCondition When;

    /// How many are to be killed stands in the catalogue, where the mission's objective asks for the same.
    public void TakeCount(MissionStaticData? mission)
    {
        var statistic = StatsKey.Parse(TypeInfoScript.Statistics.GetValueOrDefault(Unit, $"{Unit}") + "EnemiesKilled");
        if (When == WinCondition.EnemiesKilled && Count == 0)
            Count = mission?.objective?.eventConditionStaticDataList.Find(condition => condition.statKey == statistic)?.target ?? 0;
    }
}
