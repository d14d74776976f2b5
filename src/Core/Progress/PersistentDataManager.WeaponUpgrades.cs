namespace Kestrova;

/// <summary>Upgrades give the player a weapon that they lack. Nothing happens to weapons that the catalogue doesn't have.</summary>
public static partial class PersistentDataManager
{
    /// <summary>
    /// Raises each stat of the list by one level. <paramref name="saveImmediate"/> also raises the level of the weapon itself, and saves. False
    /// when nothing changed.
    /// </summary>
    public static bool UpgradeWeaponStatLevel(WeaponStaticData weaponData, List<WeaponStatType> _statListType, bool saveImmediate)
    {
        var existing = GetPlayerWeaponData(weaponData.pk);
        var weapon = existing ?? AddWeapon(weaponData.pk);
        if (weapon is null)
            return false;

        foreach (var stat in _statListType)
            Upgrade(weapon, stat);

        var isChanged = existing is null || _statListType.Count > 0;
        if (isChanged && saveImmediate)
        {
            weapon.upgradeLevel++;
            SavePlayerData();
        }

        WeaponMaxCondition(weaponData, weapon);   // reports a fully upgraded weapon
        return isChanged;
    }

    static void Upgrade(PlayerWeaponData weapon, WeaponStatType stat) =>
        SetLevel(weapon, stat, (GetPlayerWeaponStatData(weapon, stat)?.upgradeLevel ?? 0) + 1);

    static void SetLevel(PlayerWeaponData weapon, WeaponStatType stat, int level)
    {
        if (GetPlayerWeaponStatData(weapon, stat) is { } statData)
        {
            statData.upgradeLevel = level;
            return;
        }

        weapon.weaponStats ??= [];
        weapon.weaponStats.Add(new(weapon.pk, stat, level));
    }

    /// <summary>Raises the weapon's stats up to a level. A lower level changes only the level's number.</summary>
    public static void UpgradeWeaponStatsToLevel(WeaponStaticData weapon, int UpToLevel)
    {
        var playerWeapon = GetPlayerWeaponData(weapon.pk) ?? AddWeapon(weapon.pk);
        if (playerWeapon is null)
            return;

        for (var level = playerWeapon.upgradeLevel + 1; level <= UpToLevel; level++)
            foreach (var stat in weapon.GetWeaponLevelStatsList(level) ?? [])
                Upgrade(playerWeapon, stat);

        playerWeapon.upgradeLevel = UpToLevel;
        WeaponMaxCondition(weapon, playerWeapon);
        SavePlayerData();
    }

    /// <summary>
    /// Raises all stats of a weapon to their last level. <paramref name="_isMaxOut"/> marks a weapon that was sold fully upgraded, which makes
    /// it look gilded.
    /// </summary>
    public static void FullyUpgradeWeapon(string weaponPk, bool _isMaxOut)
    {
        if (StaticDataFinder.GetWeapon(weaponPk) is not { } weapon)
            return;

        var playerWeapon = GetPlayerWeaponData(weaponPk) ?? AddWeapon(weaponPk)!;

        for (var stat = WeaponStatType.None; stat < WeaponStatType.Count; stat++)
            SetLevel(playerWeapon, stat, weapon.GetMaxStatUpgradeLevel(stat));

        weapon.SetToFullUpgrade(playerWeapon, _isMaxOut);   // the weapon's own level
        WeaponMaxCondition(weapon, playerWeapon);
        SavePlayerData();
    }

    /// <summary>Reports a fully upgraded weapon to the statistics. Does nothing for other weapons.</summary>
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
