namespace Kestrova;

public static partial class PersistentDataManager
{
    public static bool isRudidUnlocked(string rudidPk) => GetPlayerRudidData(rudidPk) != null;

    public static PlayerRudidData? GetPlayerRudidData(string rudidPk) =>
        playerData?.unlockedDrones.Find(drone => drone.pk == rudidPk);

    public static int GetRudidStatUpgradeLevel(string rudidPk, ERudidStatType statType) =>
        GetPlayerRudidData(rudidPk) is not { } drone ? 0
        : statType == ERudidStatType.WeaponSlots ? drone.loadoutUpgradeLevel
        : drone.upgradeLevel;

    public static void UpgradeRudidStatsToLevel(RudidStaticData drone, int UpToLevel)
    {
        if (GetPlayerRudidData(drone.pk) is { } owned)
            owned.upgradeLevel = UpToLevel;
    }
}
