namespace Kestrova;

/// <summary>The weapons on the live event's drone. The drone is made anew for each event, so nothing here saves.</summary>
public static partial class PersistentDataManager
{
    /// <summary>
    /// Puts the event's weapons into the slots. A slot for one class takes the first weapon of that class, a slot for all classes the next
    /// that is left. A weapon that has to make room moves to an empty slot for all classes.
    /// </summary>
    public static void SetEventWeaponSlotType(List<WeaponType> _Wtype)
    {
        if (LoadedPlayerData.EventSelectedRudid is not { } drone
            || StaticDataFinder.GetRudid(drone.pk)?.GetLoadoutForLevel(drone.loadoutUpgradeLevel) is not { } row)
            return;

        var slots = drone.GetLoadOut(gameMode);
        var weapons = _Wtype.Select(type => StaticDataFinder.GetWeapon($"{type}")).OfType<WeaponStaticData>().ToList();
        var displaced = new Queue<WeaponType>();
        for (var slot = 0; slot < MaxRudidLoadoutCount; slot++)
        {
            var type = row.GetSlotType(slot);
            if (weapons.Find(weapon => type == ESlotType.Any || GetSlotTypeFor(weapon.type) == type) is not { } next)
                continue;

            weapons.Remove(next);
            if (slots.Contains(next.weaponPKAsEnum))
                continue;

            if (slots[slot] != WeaponType.None)
                displaced.Enqueue(slots[slot]);

            slots[slot] = next.weaponPKAsEnum;
        }

        const int LastSlot = MaxRudidLoadoutCount - 1;   // takes no displaced weapon
        for (var slot = 0; slot < LastSlot && displaced.Count > 0; slot++)
            if (slots[slot] == WeaponType.None && row.GetSlotType(slot) == ESlotType.Any)
                slots[slot] = displaced.Dequeue();
    }

    /// <summary>Takes off all weapons that aren't in the list.</summary>
    public static void EventEquipWeapon(List<WeaponType> _Wtype)
    {
        var slots = LoadedPlayerData.EventSelectedRudid?.GetLoadOut(gameMode) ?? [];
        for (var slot = 0; slot < slots.Length; slot++)
            if (!_Wtype.Contains(slots[slot]))
                slots[slot] = WeaponType.None;
    }
}
