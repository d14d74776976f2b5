namespace Kestrova;

/// <summary>What the slots of a drone take, and what is in them in the present mode.</summary>
public static partial class PersistentDataManager
{
    /// <summary>The slot that the hangar fills. Doesn't save.</summary>
    public static void SetSelectedSlot(int slotIndex) => LoadedPlayerData.selectedSlot = slotIndex;
    public static int GetSelectedSlot() => LoadedPlayerData.selectedSlot;

    public static ESlotType GetWeaponSlotType(string rudidPk, int slotIndex) =>
        GetWeaponSlotType(StaticDataFinder.GetRudid(rudidPk), slotIndex);

    public static ESlotType GetWeaponSlotType(RudidStaticData? _rudidData, int slotIndex) =>
        _rudidData?.GetLoadoutSlotType(slotIndex, GetRudidLoadoutLevel(_rudidData.pk)) ?? ESlotType.NotAvailable;

    public static bool HasRudidSlot(RudidStaticData? _rudidData, ESlotType _type) =>
        _rudidData?.HasSolt(_type, GetRudidLoadoutLevel(_rudidData.pk)) == true;

    static ESlotType[] GetSlotTypes(string rudidPk) =>
        [.. Enumerable.Range(0, rudidSoltCount).Select(slot => GetWeaponSlotType(rudidPk, slot))];

    /// <summary>Returns how many weapon slots are unlocked on the drone, with or without a weapon.</summary>
    public static int GetAvailableWeaponSlots(string rudidPk) =>
        GetSlotTypes(rudidPk).Count(type => type is not (ESlotType.NotAvailable or ESlotType.Locked or ESlotType.Count));

    /// <summary>The first slot that takes only weapons of this class; -1 when there is none.</summary>
    public static int GetSlotIndexForWeaponType(string rudidPk, WeaponStaticData.WeaponType slotType) =>
        slotType == WeaponStaticData.WeaponType.None ? -1 : GetSlotTypes(rudidPk).IndexOf(GetSlotTypeFor(slotType));

    /// <summary>Classes and their slots go by the same names.</summary>
    static ESlotType GetSlotTypeFor(WeaponStaticData.WeaponType type) => Utility.ParseEnum(ESlotType.Count, $"{type}");

    static WeaponType[] GetEquippedWeapons(string rudidPk) => FindOwnedDrone(rudidPk)?.GetLoadOut(gameMode) ?? [];

    public static WeaponType GetWeaponInSlot(string rudidPk, int slotIndex) => GetEquippedWeapons(rudidPk).ElementAtOrDefault(slotIndex);

    /// <summary>Whether the weapon is in another slot than the selected one.</summary>
    public static bool WeaponIsEquiped(string rudidPk, string weaponPk) => GetEquippedWeapons(rudidPk).Where((weapon, slot) =>
        slot != GetSelectedSlot() && $"{weapon}" == weaponPk && StaticDataFinder.GetWeapon(weaponPk) != null).Any();

    /// <summary>Whether the weapon is in the selected slot.</summary>
    public static bool IsWeaponEquipped(string rudidPk, string weaponPk) =>
        FindOwnedDrone(rudidPk) != null && $"{GetWeaponInSlot(rudidPk, GetSelectedSlot())}" == weaponPk;

    public static bool IsWeaponEquippedInAnySlot(string rudidPk, string weaponPk) =>
        GetEquippedWeapons(rudidPk).Any(weapon => $"{weapon}" == weaponPk);
}
