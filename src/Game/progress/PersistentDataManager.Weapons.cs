namespace Kestrova;

public static partial class PersistentDataManager
{
    public static bool IsWeaponUnlocked(string weaponPk) => GetPlayerWeaponData(weaponPk) != null;

    public static PlayerWeaponData? GetPlayerWeaponData(string weaponPk) =>
        playerData?.unlockedWeapons.Find(weapon => weapon.pk == weaponPk);

    public static bool IsWeaponMaxed(string weaponPk) => StaticDataFinder.GetWeapon(weaponPk)?.ISMAxUpgradeWeapon() == true;

    public static void UpgradeWeaponStatsToLevel(WeaponStaticData weapon, int UpToLevel)
    {
        if (GetPlayerWeaponData(weapon.pk) is { } owned)
            owned.upgradeLevel = UpToLevel;
    }
}
