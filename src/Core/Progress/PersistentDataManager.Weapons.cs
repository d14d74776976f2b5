namespace Kestrova;

/// <summary>Which weapons the player owns.</summary>
public static partial class PersistentDataManager
{
    public static PlayerWeaponData? GetPlayerWeaponData(string _weaponPk) =>
        playerData?.unlockedWeapons.Find(weapon => weapon.pk == _weaponPk);

    /// <summary>Whether the player owns the weapon.</summary>
    public static bool IsWeaponUnlocked(string weaponPk) => GetPlayerWeaponData(weaponPk) != null;

    public static int GetWeaponUpgradeLevel(string weaponPk) => GetPlayerWeaponData(weaponPk)?.upgradeLevel ?? 0;

    /// <summary>Null when the player has no weapons at all.</summary>
    public static List<WeaponStaticData>? GetUnlockWeaponWithcatagory(WeaponStaticData.WeaponType _catagory) =>
        LoadedPlayerData.unlockedWeapons.Count == 0 ? null : [.. LoadedPlayerData.unlockedWeapons
            .Select(weapon => StaticDataFinder.GetWeapon(weapon.pk)).OfType<WeaponStaticData>()
            .Where(weapon => weapon.type == _catagory)];

    public static int GetWeaponCategoryCountType(WeaponStaticData.WeaponType _wType) =>
        LoadedPlayerData.unlockedWeapons.Count(weapon => weapon.WeaponCategory == $"{_wType}");

    /// <summary>Counts weapons that came fully upgraded.</summary>
    public static int GetPremiumWeaponCategoryCount(WeaponStaticData.WeaponType _wType) =>
        LoadedPlayerData.unlockedWeapons.Count(weapon => weapon.IsMaxOut && weapon.WeaponCategory == $"{_wType}");

    /// <summary>
    /// Gives the player a weapon. False when they owned it already, or when there is no such weapon. Without <paramref name="saveImmediate"/>,
    /// the caller saves. With <paramref name="_isRestore"/>, the live service isn't told, since the weapon isn't bought now.
    /// </summary>
    public static bool UnlockWeapon(string weaponPk, bool saveImmediate = true, bool _isRestore = false)
    {
        if (IsWeaponUnlocked(weaponPk))
            return false;

        var weapon = AddWeapon(weaponPk);
        if (weapon is null)
            return false;

        MessageManagerScript.SetStatEvent("Purchased" + weaponPk, 1, UniqueUnitType.None);
        if (!saveImmediate)
            return true;

        if (!_isRestore)
            HVGameOfWhalesManager.SendUserEventData(new()
            {
                ["UnlockedWeapons_Count"] = LoadedPlayerData.unlockedWeapons.Count,
                [weaponPk] = 1,
            });

        SavePlayerData();
        return true;
    }

    /// <summary>Null for a weapon that the catalogue doesn't have.</summary>
    static PlayerWeaponData? AddWeapon(string weaponPk)
    {
        if (StaticDataFinder.GetWeapon(weaponPk) is not { } weaponData)
            return null;

        var weapon = new PlayerWeaponData(weaponPk, 0, weaponData.type);
        LoadedPlayerData.unlockedWeapons.Add(weapon);
        return weapon;
    }

    public static bool IsWeaponValidForTier(WeaponType _weapon, int _currentTierNumber) =>
        StaticDataFinder.GetWeapon($"{_weapon}")?.FitsTier(_currentTierNumber) == true;
}
