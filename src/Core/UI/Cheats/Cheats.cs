namespace Kestrova;

/// <summary>What testers give themselves.</summary>
static class Cheats
{
    public static void UnlockAllDrones()
    {
        foreach (var drone in StaticDataFinder.GetAllDrones().Where(drone => !PersistentDataManager.isRudidUnlocked(drone.pk)))
            PersistentDataManager.UnlockRudid(drone.pk);
    }

    public static void UnlockAllWeapons()
    {
        foreach (var weapon in StaticDataFinder.GetAllWeapons().Where(weapon => !PersistentDataManager.IsWeaponUnlocked(weapon.pk)))
            PersistentDataManager.UnlockWeapon(weapon.pk);
    }

    /// <summary>Upgrades the weapons of the drone in use.</summary>
    public static void UpgradeAllEquipedWeapons()
    {
        var drone = PersistentDataManager.GetCurrentRudidPK();
        for (var slot = 0; slot < PersistentDataManager.GetAvailableWeaponSlots(drone); slot++)
        {
            var weapon = PersistentDataManager.GetWeaponInSlot(drone, slot);
            if (weapon != WeaponType.None)
                PersistentDataManager.FullyUpgradeWeapon($"{weapon}", false);
        }
    }

    public static void Give(int cash, int gold)
    {
        PersistentDataManager.AdjustCurrency(nameof(CurrencyType.Standard), cash);
        PersistentDataManager.AdjustCurrency(nameof(CurrencyType.Premium), gold);
    }

    public static void GiveEveryThing()
    {
        UnlockAllDrones();
        UnlockAllWeapons();
        Give(50_000_000, 500_000);
    }
}
