namespace Kestrova;

public abstract partial class GearStaticData
{
    /// The rating and the price of each level, from 0.
    public readonly Dictionary<int, RudidWeaponLevelPriceStaticData> LevelWiseUpgrade = [];

    public int MaxUpgrade;

    /// The level of the drone or weapon that the player owns.
    public abstract int CurrentUpgradeLevel { get; }

    public bool IsFullyUpgraded => CurrentUpgradeLevel >= MaxUpgrade;

    public void AddStatsLevelPrice(RudidWeaponLevelPriceStaticData row)
    {
        LevelWiseUpgrade[row.level] = row;
        MaxUpgrade = Math.Max(MaxUpgrade, row.level);
    }

    /// The next level's price; null at the top.
    public RudidWeaponLevelPriceStaticData? NextLevel =>
        IsFullyUpgraded ? null : LevelWiseUpgrade.GetValueOrDefault(CurrentUpgradeLevel + 1);

    /// What all remaining levels cost together.
    public virtual PurchaseCost FullUpgradeCost() => CostUpTo(MaxUpgrade);

    PurchaseCost CostUpTo(int level)
    {
        var cost = new PurchaseCost();
        for (var next = CurrentUpgradeLevel + 1; next <= level; next++)
            cost.AddPurchaseCost(PriceOf(next));
        return cost;
    }

    /// The price of a level. A level without one costs as much as the next level that has one: nothing comes for free.
    PurchaseCost? PriceOf(int level) => LevelWiseUpgrade.Where(row => row.Key >= level).MinBy(row => row.Key).Value?.price;

    protected int LastLevel => LevelWiseUpgrade.Count - 1;
    public float MaxRating => GetRatingForLevel(LastLevel);
    public float CurrentRating => GetRatingForLevel(Math.Max(CurrentUpgradeLevel, 0));
    public float NextRating => GetRatingForLevel(Math.Min(Math.Max(CurrentUpgradeLevel, 0) + 1, MaxUpgrade));

    public float GetRatingForLevel(int level) => LevelWiseUpgrade.GetValueOrDefault(level)?.Rating ?? 0;

    /// The first level with that rating or a better one; -1 when none has.
    public int GetUpgradeLvelForRating(float rating)
    {
        for (var level = 0; level <= LastLevel; level++)
            if (GetRatingForLevel(level) >= rating)
                return level;
        return -1;
    }

    public float GetActualRating(float rating) =>
        GetUpgradeLvelForRating(rating) is >= 0 and var level ? GetRatingForLevel(level) : -1;

    /// What it costs to reach a rating; nothing when it is reached, or can't be.
    public PurchaseCost GetUpgradeCost(float requiredRating) => CostUpTo(GetUpgradeLvelForRating(requiredRating));
}
