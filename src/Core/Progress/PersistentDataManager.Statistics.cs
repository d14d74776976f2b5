using System.Collections.Immutable;

namespace Kestrova;

/// <summary>Statistics over all missions.</summary>
public static partial class PersistentDataManager
{
    /// <summary>The statistics on the profile, in their order.</summary>
    public static readonly ImmutableArray<string> profileStats =
    [
        "AnyZombieEnemiesKilledByPlayer", "AllSurvivalsSaved", "AnyRaiderEnemiesKilledByPlayer",
        "AnyRaiderVehicleEnemiesKilledByPlayer",
    ];

    /// <summary>Adds the value to a statistic, despite the name. Doesn't save: many changes come at once, and <see cref="SaveStatData"/> after them.</summary>
    public static void UpdateStat(string statPk, float statValue)
    {
        if (GetStats(statPk) is { } existing)
            existing.statValue += statValue;
        else
            LoadedPlayerData.statData.Add(new(statPk, statValue));
    }

    public static PlayerStatData? GetStats(string statPk) => LoadedPlayerData.statData.Find(stat => stat.pk == statPk);

    /// <summary>The few statistics that the profile shows, with their present values.</summary>
    public static List<PlayerStatData> GetPlayerStats()
    {
        state.Value.ProfileStats ??= [.. profileStats.Select(name => new PlayerStatData(name, 0))];
        UpdatePlayerStats();
        return state.Value.ProfileStats;
    }

    /// <summary>Refreshes the figures that the profile shows. The statistics themselves stay as they are.</summary>
    public static void UpdatePlayerStats()
    {
        foreach (var statistic in state.Value.ProfileStats ?? [])
            statistic.statValue = GetStats(statistic.pk)?.statValue ?? statistic.statValue;
    }

    public static void SaveStatData() => SavePlayerData();
}
