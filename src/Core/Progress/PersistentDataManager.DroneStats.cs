namespace Kestrova;

/// <summary>The stats of the player's drones, as screens and missions read them. The weapon slots count as one of them.</summary>
public static partial class PersistentDataManager
{
    public static PlayerRudidStatData? GetPlayerRudidStatData(PlayerRudidData drone, ERudidStatType statType) =>
        drone.rudidStats.Find(entry => entry.stat == statType);

    public static int GetRudidStatUpgradeLevel(string rudidPk, ERudidStatType statType)
    {
        var drone = GetPlayerRudidData(rudidPk);
        if (statType == ERudidStatType.WeaponSlots)
            return drone?.loadoutUpgradeLevel ?? 0;

        var level = drone is null ? 0 : GetPlayerRudidStatData(drone, statType)?.upgradeLevel ?? 0;
        return Math.Min(level, StaticDataFinder.GetRudid(rudidPk)?.GetMaxStatUpgradeLevel(statType) ?? level);
    }

    public static int GetRudidStatValue(string rudidPk, ERudidStatType stat)
    {
        if (StaticDataFinder.GetRudid(rudidPk) is not { } drone)
            return 0;

        var level = GetRudidStatUpgradeLevel(rudidPk, stat);
        return stat == ERudidStatType.WeaponSlots ? level : drone.GetStatValue(stat, level);
    }

    public static int GetCurrentRudidStatValue(ERudidStatType stat) => GetRudidStatValue(GetCurrentRudidPK(), stat);

    public static string GetRudidStatValueString(string rudidPk, ERudidStatType stat)
    {
        var value = GetRudidStatValue(rudidPk, stat);
        return stat switch
        {
            ERudidStatType.CounterMeasures => $"x{value}",
            ERudidStatType.RadarRadius => $"{value}u",
            ERudidStatType.Stealth => $"{value}s",
            _ => $"{value}",
        };
    }

    public static float GetRudidStatBarPercentage(string rudidPk, ERudidStatType statType) =>
        StaticDataFinder.GetRudid(rudidPk)?.GetStatBarPercentage(statType, GetRudidStatUpgradeLevel(rudidPk, statType)) ?? 0;

    public static bool IsRudidStatUpgraded(string rudidPk, ERudidStatType statType) =>
        GetRudidStatUpgradeLevel(rudidPk, statType) > 0;

    public static bool IsRudidStatMaxedOut(string rudidPk, ERudidStatType statType) =>
        StaticDataFinder.GetRudid(rudidPk) is not { } drone
        || GetRudidStatUpgradeLevel(rudidPk, statType) >= drone.GetMaxStatUpgradeLevel(statType);

    /// <summary>Null when there is nothing left to upgrade.</summary>
    public static PurchaseCost? GetRudidStatUpgradeCost(string rudidPk, ERudidStatType statType) =>
        GetPlayerRudidData(rudidPk) is null || IsRudidStatMaxedOut(rudidPk, statType) ? null
        : StaticDataFinder.GetRudid(rudidPk)?.GetRudidStatUpgradeCost(statType, GetRudidStatUpgradeLevel(rudidPk, statType) + 1);

    public static bool IsRudidMaxedOut(string rudidPk)
    {
        for (var stat = ERudidStatType.None; stat <= ERudidStatType.WeaponSlots; stat++)
            if (!IsRudidStatMaxedOut(rudidPk, stat))
                return false;

        return true;
    }

    /// <summary>Drones that can't be bought don't count.</summary>
    public static bool AreAllDronesMaxed() => StaticDataFinder.GetAllDrones()
        .TrueForAll(drone => IsRewardOnly(drone.category) || IsRudidMaxedOut(drone.pk));

    static bool IsRewardOnly(PuchaseCategory category) =>
        category is PuchaseCategory.Reward or PuchaseCategory.PreRegistration;

    /// <summary>Whether the drone itself has its last level. <see cref="IsRudidMaxedOut"/> looks at each stat instead.</summary>
    public static bool IsRudidMaxUpgrade(RudidStaticData? rudidData) => rudidData?.ISMAxUpgradeDone() == true;
}
