namespace Kestrova;

public abstract partial class GearStaticData
{
    /// <summary>The rating and the price of each level, from 0.</summary>
    public readonly Dictionary<int, RudidWeaponLevelPriceStaticData> LevelWiseUpgrade = [];

    public int MaxUpgrade;

    /// <summary>The level of the player's drone or weapon. If they have none, it is 0 for a drone and -1 for a weapon.</summary>
    public abstract int CurrentUpgradeLevel { get; }

    public bool IsFullyUpgraded => CurrentUpgradeLevel >= MaxUpgrade;

    public void AddStatsLevelPrice(RudidWeaponLevelPriceStaticData row)
    {
        LevelWiseUpgrade[row.level] = row;
        MaxUpgrade = Math.Max(MaxUpgrade, row.level);
    }

    /// <summary>The next level's price; null at the top.</summary>
    public RudidWeaponLevelPriceStaticData? NextLevelPrice =>
        IsFullyUpgraded ? null : LevelWiseUpgrade.GetValueOrDefault(CurrentUpgradeLevel + 1);

    /// <summary>What all remaining levels cost together.</summary>
    public virtual PurchaseCost FullUpgradeCost() => CostUpTo(MaxUpgrade);

    PurchaseCost CostUpTo(int level)
    {
        var cost = new PurchaseCost();
        for (var next = CurrentUpgradeLevel + 1; next <= level; next++)
            cost.AddPurchaseCost(PriceOf(next));

        return cost;
    }

    /// <summary>The price of a level. A level without one costs as much as the next level that has one: nothing comes for free.</summary>
    PurchaseCost? PriceOf(int level) => LevelWiseUpgrade.Where(row => row.Key >= level).MinBy(row => row.Key).Value?.price;

    public float MaxRating => GetRatingForLevel(MaxUpgrade);
    public float CurrentRating => GetRatingForLevel(Math.Max(CurrentUpgradeLevel, 0));
    public float NextRating => GetRatingForLevel(Math.Min(Math.Max(CurrentUpgradeLevel, 0) + 1, MaxUpgrade));

    public float GetRatingForLevel(int level) => LevelWiseUpgrade.GetValueOrDefault(level)?.Rating ?? 0;

    /// <summary>The first level with that rating or a better one; -1 when none has.</summary>
    public int GetUpgradeLvelForRating(float rating)
    {
        for (var level = 0; level <= MaxUpgrade; level++)
            if (GetRatingForLevel(level) >= rating)
                return level;

        return -1;
    }

    /// <summary>The rating of the first level that reaches <paramref name="rating"/>; -1 when none does.</summary>
    public float GetActualRating(float rating)
    {
        var level = GetUpgradeLvelForRating(rating);
        return level < 0 ? -1 : GetRatingForLevel(level);
    }

    /// <summary>What it costs to reach a rating; nothing when it is reached, or can't be.</summary>
    public PurchaseCost GetUpgradeCost(float requiredRating) => CostUpTo(GetUpgradeLvelForRating(requiredRating));
}
