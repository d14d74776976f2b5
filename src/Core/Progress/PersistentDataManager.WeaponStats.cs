namespace Kestrova;

/// <summary>The stats of the player's weapons, as screens and missions read them.</summary>
public static partial class PersistentDataManager
{
    public static PlayerWeaponStatData? GetPlayerWeaponStatData(PlayerWeaponData weapon, WeaponStatType statType) =>
        weapon.weaponStats?.Find(entry => entry.stat == statType);

    public static int GetWeaponStatUpgradeLevel(string weaponPk, WeaponStatType statType) =>
        StaticDataFinder.GetWeapon(weaponPk) is { } weapon ? GetWeaponStatUpgradeLevel(weapon, statType) : 0;

    public static int GetWeaponStatUpgradeLevel(WeaponStaticData weaponData, WeaponStatType statType)
    {
        var primary = weaponData.GetPrimaryStatFromStat(statType);   // the stat itself: each has its own level
        var level = GetPlayerWeaponData(weaponData.pk) is { } playerWeapon ? GetPlayerWeaponStatData(playerWeapon, primary)?.upgradeLevel : null;
        return Math.Min(level ?? 0, weaponData.GetMaxStatUpgradeLevel(primary));
    }

    public static float GetWeaponStatValue(string weaponPk, WeaponStatType statType) =>
        GetWeaponStatValue(StaticDataFinder.GetWeapon(weaponPk), statType);

    public static float GetWeaponStatValue(WeaponStaticData? weaponData, WeaponStatType statType) =>
        weaponData?.GetWeaponStatValue(statType, GetWeaponStatUpgradeLevel(weaponData, statType)) ?? 0;

    public static string GetWeaponStatValueString(WeaponStaticData weaponData, WeaponStatType statType)
    {
        var value = GetWeaponStatValue(weaponData, statType);
        if (statType == WeaponStatType.Count)
            return $"x{(int)value}";

        if (statType == WeaponStatType.Damage)
            value *= weaponData.BonusDamage;   // the bonus is a factor

        var adjustedValue = GetWeaponStatValueAdjusted(value, statType);
        return $"{adjustedValue:0.##}" + statType switch
        {
            WeaponStatType.FireRate => " rps",
            WeaponStatType.Accuracy => "%",
            WeaponStatType.CoolDown or WeaponStatType.Reload => "s",
            _ => "",
        };
    }

    /// <summary>Turns a stored pause into a fire rate, and scatter into accuracy, so that more is better. Other stats stay as they are.</summary>
    public static float GetWeaponStatValueAdjusted(float val, WeaponStatType statType) => statType switch
    {
        WeaponStatType.FireRate => (1 - val) * 100,
        WeaponStatType.Accuracy => (1 - val * 100) * 100,
        _ => val,
    };

    public static float GetWeaponStatBarPercentage(string weaponPk, WeaponStatType statType) =>
        StaticDataFinder.GetWeapon(weaponPk) is { } weapon
            ? weapon.GetWeaponStatBarPercentage(statType, GetWeaponStatUpgradeLevel(weapon, statType))
            : 0;

    public static string GetWeaponExplosionPrefabName(string weaponPk) => StaticDataFinder.GetWeapon(weaponPk) is { } weapon
        ? weapon.GetWeaponExplosionPrefabName(GetWeaponStatUpgradeLevel(weapon, weapon.explosionPrefabStat))
        : "";

    public static bool IsWeaponStatUpgraded(string weaponPk, WeaponStatType statType) =>
        GetWeaponStatUpgradeLevel(weaponPk, statType) > 0;

    /// <summary>Also true for a stat that has no levels.</summary>
    public static bool IsWeaponStatMaxedOut(string weaponPk, WeaponStatType statType)
    {
        var maxLevel = StaticDataFinder.GetWeapon(weaponPk)?.GetMaxStatUpgradeLevel(statType) ?? 0;
        return maxLevel <= 0 || GetWeaponStatUpgradeLevel(weaponPk, statType) == maxLevel;
    }

    /// <summary>Always null, since weapons are upgraded as a whole.</summary>
    public static PurchaseCost? GetWeaponStatUpgradeCost(string weaponPk, WeaponStatType statType) => null;

    public static bool IsWeaponMaxUpgrade(WeaponStaticData? weaponData) => weaponData?.ISMAxUpgradeWeapon() == true;
    public static bool IsWeaponMaxed(string weaponPk) => IsWeaponMaxUpgrade(StaticDataFinder.GetWeapon(weaponPk));

    /// <summary>Weapons that can't be bought don't count.</summary>
    public static bool AreAllWeaponsMaxed() => StaticDataFinder.GetAllWeapons()
        .TrueForAll(weapon => IsRewardOnly(weapon.category) || IsWeaponMaxUpgrade(weapon));
}
