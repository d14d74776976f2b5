namespace Kestrova;

public sealed partial class WeaponStaticData
{
    public readonly List<WeaponStatUpgradeStaticData> upgradeStatLevels = [];

    public void AddStatUpgradeLevel(WeaponStatUpgradeStaticData row)
    {
        upgradeStatLevels.Add(row);
        AddToStatUpgradeLevel(row.level, row.statType);
    }

    public WeaponStatUpgradeStaticData? GetUpgradeStatForLevel(WeaponStatType statType, int level) =>
        upgradeStatLevels.Find(row => row.level == level && row.statType == statType);

    public float GetWeaponStatValue(WeaponStatType statType, int level) =>
        GetUpgradeStatForLevel(statType, level)?.statsValue ?? 0;

    public float GetBaseStatVale(WeaponStatType statType) => GetWeaponStatValue(statType, 0);

    /// <summary>The length of the stat's bar, from 0 to 100.</summary>
    public float GetWeaponStatBarPercentage(WeaponStatType statType, int level) =>
        GetUpgradeStatForLevel(statType, level)?.barPercentage ?? 0;

    public int GetMaxStatUpgradeLevel(WeaponStatType statType) =>
        upgradeStatLevels.Where(row => row.statType == statType).Select(row => row.level).DefaultIfEmpty().Max();

    /// <summary>The template of the explosion. Empty for the first level, which keeps the explosion of the weapon's template.</summary>
    public string GetWeaponExplosionPrefabName(int level) =>
        level > 0 ? GetUpgradeStatForLevel(explosionPrefabStat, level)?.explosionPrefabName ?? "" : "";

    /// <summary>Returns the stat itself, since each stat has levels of its own.</summary>
    public WeaponStatType GetPrimaryStatFromStat(WeaponStatType statType) => statType;
}
