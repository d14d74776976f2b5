namespace Kestrova;

/// <summary>Gear whose levels improve stats of a kind.</summary>
public abstract class GearStaticData<TStat> : GearStaticData where TStat : struct, Enum
{
    /// <summary>The stats that improve at each level.</summary>
    public readonly Dictionary<int, List<TStat>> LevelWiseStatsUpgrade = [];

    /// <summary>Notes in <see cref="LevelWiseStatsUpgrade"/> that a stat improves at a level. Upgrades nothing.</summary>
    protected void AddToStatUpgradeLevel(int level, TStat stat)
    {
        if (!LevelWiseStatsUpgrade.TryGetValue(level, out var stats))
        {
            stats = [];
            LevelWiseStatsUpgrade[level] = stats;
        }

        stats.Add(stat);
    }

    protected List<TStat>? StatsOfLevel(int level) =>
        level > MaxUpgrade ? null : LevelWiseStatsUpgrade.GetValueOrDefault(level);
}
