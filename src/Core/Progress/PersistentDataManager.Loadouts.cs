namespace Kestrova;

/// <summary>Puts weapons into the slots of a drone.</summary>
public static partial class PersistentDataManager
{
    public static void EquipWeapon(string rudidPk, string weaponPk) =>
        EquipWeapon(rudidPk, Utility.ParseEnum(WeaponType.None, weaponPk));

    /// <summary>Puts the weapon into the selected slot.</summary>
    public static void EquipWeapon(string rudidPk, WeaponType weaponType) =>
        EquipWeapon(rudidPk, weaponType, GetSelectedSlot());

    /// <summary>Does nothing for a drone that the player lacks.</summary>
    public static void EquipWeapon(string rudidPk, WeaponType weaponType, int slotIndex)
    {
        var slots = GetEquippedWeapons(rudidPk);
        if (slotIndex < 0 || slotIndex >= slots.Length)
            return;

        slots[slotIndex] = weaponType;
        SavePlayerData();
    }

    /// <summary>Puts the weapon into the first slot that takes only weapons of its class. False when there is no such slot.</summary>
    public static bool ForceEquipWeapon(string rudidPk, WeaponType _weaponPk)
    {
        if (StaticDataFinder.GetWeapon($"{_weaponPk}") is not { } weapon)
            return false;

        var slot = GetSlotIndexForWeaponType(rudidPk, weapon.type);
        if (slot < 0)
            return false;

        EquipWeapon(rudidPk, _weaponPk, slot);
        return true;
    }

    /// <summary>Whether there is a tier in which both may be used.</summary>
    public static bool isWeaponAndRudidTierMatching(string rudidPk, string weaponPk) =>
        StaticDataFinder.GetRudid(rudidPk) is { } drone && StaticDataFinder.GetWeapon(weaponPk) is { } weapon
        && weapon.minTier <= drone.maxTier && drone.minTier <= weapon.maxTier;

    /// <summary>Fills slots with the best weapons that the player has, if they are empty or hold a weapon that no longer exists.</summary>
    public static void SetDefaultLoadout(RudidStaticData selectedRudidData)
    {
        var selectedSlot = GetSelectedSlot();
        for (var slot = 0; slot < rudidSoltCount; slot++)
        {
            SetSelectedSlot(slot);
            if (StaticDataFinder.GetWeapon($"{GetWeaponInSlot(selectedRudidData.pk, slot)}") is null)
                EquipValidWeapon(selectedRudidData, GetWeaponSlotType(selectedRudidData, slot), slot);
        }

        SetSelectedSlot(selectedSlot);
    }

    /// <summary>Puts the best fitting weapon that isn't on the drone yet into the selected slot; <paramref name="slotIndex"/> isn't read.</summary>
    public static void EquipValidWeapon(RudidStaticData selectedRudidData, ESlotType slotType, int slotIndex)
    {
        var drone = selectedRudidData.pk;
        var best = StaticDataFinder.GetAllWeapons()
            .Where(weapon => weapon.weaponSlotType == slotType && IsWeaponUnlocked(weapon.pk)
                && isWeaponAndRudidTierMatching(drone, weapon.pk) && !WeaponIsEquiped(drone, weapon.pk))
            .MaxBy(weapon => weapon.GetRatingForLevel(GetWeaponUpgradeLevel(weapon.pk)));
        if (best != null)
            EquipWeapon(drone, best.weaponPKAsEnum);
    }
}
