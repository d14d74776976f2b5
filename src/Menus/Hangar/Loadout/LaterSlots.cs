namespace Kestrova;

/// <summary>The slots that a drone gets on its way to the last level.</summary>
static class LaterSlots
{
    /// <summary>Whether a slot of this type can be filled.</summary>
    public static bool IsOpen(this ESlotType type) => type is not (ESlotType.NotAvailable or ESlotType.Locked);

    public static ESlotType SlotTypeAtLastLevel(this RudidStaticData drone, int slot) =>
        drone.GetLoadoutSlotType(slot, drone.GetMaxLoadoutLevel());

    /// <summary>Finds the level that opens a slot, counted from 1 as on the screens. Null if the slot is open already, or never opens.</summary>
    public static int? FindOpeningLevel(this RudidStaticData drone, int slot)
    {
        var loadoutLevel = PersistentDataManager.GetRudidLoadoutLevel(drone.pk);
        if (drone.GetLoadoutSlotType(slot, loadoutLevel).IsOpen())
            return null;

        for (var level = Math.Max(0, drone.CurrentUpgradeLevel) + 1; level <= drone.MaxUpgrade; level++)
        {
            if (drone.GetRudidLevelStatsList(level)?.Contains(ERudidStatType.WeaponSlots) != true)
                continue;

            loadoutLevel++;
            if (drone.GetLoadoutSlotType(slot, loadoutLevel).IsOpen())
                return level + 1;
        }

        return null;
    }

    /// <summary>"Level 2", or that there is no such slot.</summary>
    public static string FormatOpeningLevel(this RudidStaticData drone, int slot) => drone.FindOpeningLevel(slot) is { } level
        ? LocalizationPlatform.FormatText("Label_LevelNumber", $"{level}")
        : "Label_NoSlot";
}
