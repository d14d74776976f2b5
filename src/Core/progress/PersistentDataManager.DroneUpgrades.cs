namespace Kestrova;

public static partial class PersistentDataManager
{
    /// <summary>Raises each stat of the list by one level. False when nothing changed.</summary>
    public static bool UpgradeRudidStat(RudidStaticData _rudid, List<ERudidStatType> _statListType, bool saveImmediate)
    {
        var known = Owned(_rudid.pk);
        var drone = known ?? new(_rudid.pk, 0, 0);
        if (known is null)
            Player.unlockedDrones.Add(drone);

        foreach (var stat in _statListType)
            Upgrade(drone, stat);

        var changed = known is null || _statListType.Count > 0;
        if (changed && saveImmediate)
        {
            drone.upgradeLevel++;
            SavePlayerData();
        }

        ReportTopLevel(_rudid);
        return changed;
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
        if (GetPlayerRudidStatData(drone, stat) is { } known)
            known.upgradeLevel = level;
        else
            drone.rudidStats.Add(new(drone.pk, stat, level));

        if (stat == ERudidStatType.Armor)
            RudidRepairController.UpdateRudidHealthOfUpgrade(drone.pk);
    }

    static void ReportTopLevel(RudidStaticData drone)
    {
        if (!drone.ISMAxUpgradeDone())
            return;

        MessageManagerScript.IncStatEvent("FullyUpgradedRudid", 1, UniqueUnitType.None);
        MessageManagerScript.SetStatEvent("FullyUpgradedRudid" + drone.pk, 1, UniqueUnitType.None);
        if (AreAllDronesMaxed())
            MessageManagerScript.SetStatEvent("FullyUpgradedAllDrones", 1, UniqueUnitType.None);
    }

    /// <summary>Raises the drone's stats up to a level. A lower level changes only the level's number. Unlocks a drone that the player lacks.</summary>
    public static void UpgradeRudidStatsToLevel(RudidStaticData drone, int UpToLevel)
    {
        UnlockRudid(drone.pk, false, false);
        var owned = Owned(drone.pk)!;
        var wasAtTop = drone.ISMAxUpgradeDone();
        for (var level = owned.upgradeLevel + 1; level <= UpToLevel; level++)
            foreach (var stat in drone.GetRudidLevelStatsList(level) ?? [])
                Upgrade(owned, stat);

        owned.upgradeLevel = UpToLevel;
        if (!wasAtTop)
            ReportTopLevel(drone);

        SavePlayerData();
    }

    /// <summary>Unlocks the drone if the player lacks it.</summary>
    public static void FullyUpgradeRudid(string rudidPk, bool _isMaxOut)
    {
        if (StaticDataFinder.GetRudid(rudidPk) is not { } drone)
            return;

        UnlockRudid(rudidPk, false, false);
        var owned = Owned(rudidPk)!;
        FullyUpgrade(owned, drone, ERudidStatType.Armor);
        drone.SetToFullUpgrade(owned, _isMaxOut);
        SavePlayerData();
    }

    /// <summary>Fully upgrades every stat of the drone in use, for tests of the game.</summary>
    public static void FullyUpgradeRudid()
    {
        if (GetSelectedRudid() is not { } drone || Owned(drone.pk) is not { } owned)
            return;

        FullyUpgrade(owned, drone, ERudidStatType.None);
        SavePlayerData();
    }

    static void FullyUpgrade(PlayerRudidData owned, RudidStaticData drone, ERudidStatType first)
    {
        owned.loadoutUpgradeLevel = drone.GetMaxLoadoutLevel();
        for (var stat = first; stat <= ERudidStatType.WeaponSlots; stat++)
            SetLevel(owned, stat, drone.GetMaxStatUpgradeLevel(stat));
    }
}
