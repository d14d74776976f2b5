namespace Kestrova;

/// <summary>Upgrades give the player a weapon that they lack. Nothing happens to weapons that the catalogue doesn't have.</summary>
public static partial class PersistentDataManager
{
    /// <summary>Raises each stat of the list by one level. False when nothing changed.</summary>
    public static bool UpgradeWeaponStatLevel(WeaponStaticData weaponData, List<WeaponStatType> _statListType, bool saveImmediate)
    {
        var known = GetPlayerWeaponData(weaponData.pk);
        if ((known ?? AddWeapon(weaponData.pk)) is not { } weapon)
            return false;

        foreach (var stat in _statListType)
            Upgrade(weapon, stat);

        var changed = known is null || _statListType.Count > 0;
        if (changed && saveImmediate)
        {
            weapon.upgradeLevel++;
            SavePlayerData();
        }

        WeaponMaxCondition(weaponData, weapon);
        return changed;
    }

    static void Upgrade(PlayerWeaponData weapon, WeaponStatType stat) =>
        SetLevel(weapon, stat, (GetPlayerWeaponStatData(weapon, stat)?.upgradeLevel ?? 0) + 1);

    static void SetLevel(PlayerWeaponData weapon, WeaponStatType stat, int level)
    {
        if (GetPlayerWeaponStatData(weapon, stat) is { } known)
            known.upgradeLevel = level;
        else
            (weapon.weaponStats ??= []).Add(new(weapon.pk, stat, level));
    }

    /// <summary>Raises the weapon's stats up to a level. A lower level changes only the level's number.</summary>
    public static void UpgradeWeaponStatsToLevel(WeaponStaticData weapon, int UpToLevel)
    {
        if ((GetPlayerWeaponData(weapon.pk) ?? AddWeapon(weapon.pk)) is not { } owned)
            return;

        for (var level = owned.upgradeLevel + 1; level <= UpToLevel; level++)
            foreach (var stat in weapon.GetWeaponLevelStatsList(level) ?? [])
                Upgrade(owned, stat);

        owned.upgradeLevel = UpToLevel;
        WeaponMaxCondition(weapon, owned);
        SavePlayerData();
    }

    public static void FullyUpgradeWeapon(string weaponPk, bool _isMaxOut)
    {
        if ((GetPlayerWeaponData(weaponPk) ?? AddWeapon(weaponPk)) is not { } owned
            || StaticDataFinder.GetWeapon(weaponPk) is not { } weapon)
            return;

        for (var stat = WeaponStatType.None; stat < WeaponStatType.Count; stat++)
            SetLevel(owned, stat, weapon.GetMaxStatUpgradeLevel(stat));

        weapon.SetToFullUpgrade(owned, _isMaxOut);
        WeaponMaxCondition(weapon, owned);
        SavePlayerData();
    }

    /// <summary>Counts a weapon that can't get better in the statistics.</summary>
    public static void WeaponMaxCondition(WeaponStaticData? weaponData, PlayerWeaponData curWeapon)
    {
        if (!IsWeaponMaxUpgrade(weaponData))
            return;

        MessageManagerScript.IncStatEvent("FullyUpgradedWeapon", 1, UniqueUnitType.None);
        MessageManagerScript.SetStatEvent("FullyUpgradedWeapon" + curWeapon.pk, 1, UniqueUnitType.None);
        if (weaponData!.type == WeaponStaticData.WeaponType.Cannon)
            MessageManagerScript.SetStatEvent("FullyUpgradedCannon", 1, UniqueUnitType.None);

        if (AreAllWeaponsMaxed())
            MessageManagerScript.SetStatEvent("FullyUpgradedAllWeapons", 1, UniqueUnitType.None);
    }
}
