namespace Kestrova;

/// <summary>The stats of a drone at each level. WeaponSlots, the level of its loadout, counts as a stat, and is the only one with a price of its own.</summary>
public sealed partial class RudidStaticData
{
    public void AddStatUpgradeLevel(RudidStatUpgradeStaticData row)
    {
        upgradeStatLevels.Add(row);
        AddToStatUpgradeLevel(row.level, row.statType);
    }

    public void AddLoadoutLevel(RudidLoadoutStaticData row) => upgradeLoadoutLevels.Add(row);

    public RudidStatUpgradeStaticData? GetUpgradeStatForLevel(ERudidStatType statType, int level) =>
        upgradeStatLevels.Find(row => row.level == level && row.statType == statType);

    public int GetStatValue(ERudidStatType statType, int level) => GetUpgradeStatForLevel(statType, level)?.statValue ?? 0;

    /// <summary>The length of the stat's bar, from 0 to 100.</summary>
    public float GetStatBarPercentage(ERudidStatType statType, int level)
    {
        if (statType != ERudidStatType.WeaponSlots)
            return GetUpgradeStatForLevel(statType, level)?.barPercentage ?? 0;

        var levels = upgradeLoadoutLevels.Count;
        return level < levels ? (level + 1) * 100f / levels : 0;
    }

    public int GetMaxLoadoutLevel() => upgradeLoadoutLevels.Select(row => row.level).DefaultIfEmpty().Max();

    public int GetMaxStatUpgradeLevel(ERudidStatType statType) => statType == ERudidStatType.WeaponSlots
        ? GetMaxLoadoutLevel()
        : upgradeStatLevels.Where(row => row.statType == statType).Select(row => row.level).DefaultIfEmpty().Max();

    /// <summary>A level beyond the last one counts as the last.</summary>
    public RudidLoadoutStaticData? GetLoadoutForLevel(int level) =>
        upgradeLoadoutLevels.Find(row => row.level == Math.Min(level, GetMaxLoadoutLevel()));

    public ESlotType GetLoadoutSlotType(int slotNum, int level) =>
        GetLoadoutForLevel(level)?.GetSlotType(slotNum) ?? ESlotType.NotAvailable;

    /// <summary>Whether the drone has a slot of that type at that level.</summary>
    public bool HasSolt(ESlotType slotType, int level) => GetLoadoutForLevel(level)?.HasSlot(slotType) == true;

    public PurchaseCost GetRudidLoadoutUpgradeCost(int level) => GetLoadoutForLevel(level)?.price ?? new();

    /// <summary>Null for a stat that only grows with the drone's level.</summary>
    public PurchaseCost? GetRudidStatUpgradeCost(ERudidStatType statType, int level) =>
        statType == ERudidStatType.WeaponSlots ? GetRudidLoadoutUpgradeCost(level) : null;

    public override PurchaseCost FullUpgradeCost()
    {
        var cost = this.LoadOutFullUpgradeCost();
        cost.AddPurchaseCost(base.FullUpgradeCost());
        return cost;
    }
}
