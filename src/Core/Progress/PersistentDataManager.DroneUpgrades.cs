namespace Kestrova;

public static partial class PersistentDataManager
{
    /// <summary>
    /// Raises each stat of the list by one level. <paramref name="saveImmediate"/> also raises the level of the drone itself, and saves. False
    /// when nothing changed.
    /// </summary>
    public static bool UpgradeRudidStat(RudidStaticData _rudid, List<ERudidStatType> _statListType, bool saveImmediate)
    {
        var existing = FindOwnedDrone(_rudid.pk);
        var drone = existing ?? new(_rudid.pk, 0, 0);
        if (existing is null)
            LoadedPlayerData.unlockedDrones.Add(drone);

        foreach (var stat in _statListType)
            Upgrade(drone, stat);

        var isChanged = existing is null || _statListType.Count > 0;
        if (isChanged && saveImmediate)
        {
            drone.upgradeLevel++;
            SavePlayerData();
        }

        ReportFullUpgrade(_rudid);
        return isChanged;
    }

    static void Upgrade(PlayerRudidData drone, ERudidStatType stat)
    {
        if (stat == ERudidStatType.WeaponSlots)
            drone.loadoutUpgradeLevel++;
        else
            SetLevel(drone, stat, (GetPlayerRudidStatData(drone, stat)?.upgradeLevel ?? 0) + 1);
    }

    static void SetLevel(PlayerRudidData drone, ERudidStatType stat, int level)
    {
        if (GetPlayerRudidStatData(drone, stat) is { } statData)
            statData.upgradeLevel = level;
        else
            drone.rudidStats.Add(new(drone.pk, stat, level));

        if (stat == ERudidStatType.Armor)
            RudidRepairController.UpdateRudidHealthOfUpgrade(drone.pk);
    }

    static void ReportFullUpgrade(RudidStaticData drone)
    {
        if (!drone.ISMAxUpgradeDone())
            return;

        MessageManagerScript.IncStatEvent("FullyUpgradedRudid", 1, UniqueUnitType.None);   // changes no stat of the drone
        MessageManagerScript.SetStatEvent("FullyUpgradedRudid" + drone.pk, 1, UniqueUnitType.None);
        if (AreAllDronesMaxed())
            MessageManagerScript.SetStatEvent("FullyUpgradedAllDrones", 1, UniqueUnitType.None);
    }

    /// <summary>Gives the player the drone if they lack it, and raises its stats up to a level. A lower level changes only the level's number.</summary>
    public static void UpgradeRudidStatsToLevel(RudidStaticData drone, int UpToLevel)
    {
        UnlockRudid(drone.pk, false, false);
        var playerDrone = FindOwnedDrone(drone.pk)!;
        var wasFullyUpgraded = drone.ISMAxUpgradeDone();
        for (var level = playerDrone.upgradeLevel + 1; level <= UpToLevel; level++)
            foreach (var stat in drone.GetRudidLevelStatsList(level) ?? [])
                Upgrade(playerDrone, stat);

        playerDrone.upgradeLevel = UpToLevel;
        if (!wasFullyUpgraded)
            ReportFullUpgrade(drone);

        SavePlayerData();
    }

    /// <summary>
    /// Raises all stats of a drone to their last level, and unlocks the drone if the player lacks it. <paramref name="_isMaxOut"/> marks a
    /// drone that was sold fully upgraded, which makes it look gilded.
    /// </summary>
    public static void FullyUpgradeRudid(string rudidPk, bool _isMaxOut)
    {
        if (StaticDataFinder.GetRudid(rudidPk) is not { } drone)
            return;

        UnlockRudid(rudidPk, false, false);
        var playerDrone = FindOwnedDrone(rudidPk)!;
        FullyUpgrade(playerDrone, drone, ERudidStatType.Armor);
        drone.SetToFullUpgrade(playerDrone, _isMaxOut);   // the drone's own level
        SavePlayerData();
    }

    /// <summary>Fully upgrades every stat of the drone in use, for testers. The save also gets an unused entry for the stat None.</summary>
    public static void FullyUpgradeRudid()
    {
        if (GetSelectedRudid() is not { } drone || FindOwnedDrone(drone.pk) is not { } playerDrone)
            return;

        FullyUpgrade(playerDrone, drone, ERudidStatType.None);
        SavePlayerData();
    }

    static void FullyUpgrade(PlayerRudidData playerDrone, RudidStaticData drone, ERudidStatType first)
    {
        playerDrone.loadoutUpgradeLevel = drone.GetMaxLoadoutLevel();
        for (var stat = first; stat <= ERudidStatType.WeaponSlots; stat++)
            SetLevel(playerDrone, stat, drone.GetMaxStatUpgradeLevel(stat));
    }
}
