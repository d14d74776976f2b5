namespace Kestrova;

public abstract partial class GearStaticData
{
    public PurchaseCost price = new();

    /// Beyond this a rounded price wouldn't be a number any more.
    const int Dearest = 2_000_000_000;

    /// Percent off when all levels are bought at once.
    public float fullUpgradeDiscount;

    /// What the shop says about it. Without that it isn't sold.
    public PmtParamConfig? paramConfig;

    /// The player's level and the tier from which it is sold at its plain price; -1 when that is always so.
    public int L_Unlock = -1, T_Unlock = -1;

    public abstract bool IsOwned { get; }

    public bool IsShown => IsOnSale();
    public bool IsOnSale() => paramConfig?.IsOnSale == true;

    public int orderID => paramConfig?.OrderID ?? 1;

    /// Lists show what the player owns first.
    public string GetSortedName() => $"{(IsOwned ? 0 : 1)}_{orderID:D5}_{pk}";

    public int GetSortedIndex() => Utility.ParseStrToInt($"{(IsOwned ? 0 : 1)}{orderID:D5}", 0);

    /// Takes over what the shop changed.
    public void UpdatePmtConfig()
    {
        paramConfig?.UpdateCurrency(price);
        fullUpgradeDiscount = Utility.ParseStrToFloat(paramConfig?.fullUpgradeDiscount, 0);
    }

    public bool IsLevelLocked => paramConfig != null && L_Unlock > 0 && PersistentDataManager.GetPlayerLevel() < L_Unlock;
    public bool IsTierLocked => paramConfig != null && T_Unlock > 0 && PersistentDataManager.MaxStoryTier < T_Unlock;

    /// Early buyers pay more.
    public bool IsGrindCurrenyLock() => IsLevelLocked || IsTierLocked;

    public int GetUnlockTierNumber() => T_Unlock;
    public int GetUnlockLevelNumber() => L_Unlock;

    float TierPremium => HVGameVariable.Instance.GetPremiumPercentage(T_Unlock, PersistentDataManager.MaxStoryTier);
    int MissingLevels => L_Unlock - PersistentDataManager.GetPlayerLevel();

    /// The price with what an early buyer pays on top, in the second currency.
    public PurchaseCost GetLockPrice()
    {
        var amount = price.getSecondaryCurrencyValue;
        var percent = IsTierLocked ? TierPremium
            : IsLevelLocked ? HVGameVariable.Instance.PlayerLevelWiseImportPremium * MissingLevels
            : 0;
        if (IsGrindCurrenyLock())
            amount = PersistentDataManager.RoundOff((int)Math.Min(amount + (long)(percent / 100 * amount), Dearest));
        var cost = new PurchaseCost();
        cost.SetCurrency(price.GetCurrencyType(0), price.getPrimaryCurrencyValue.ToString());
        cost.SetCurrency(price.GetCurrencyType(1), amount.ToString());
        return cost;
    }

    public string GetPremimumPercent() => IsTierLocked ? $"{TierPremium}%" : IsLevelLocked ? $"{MissingLevels}%" : "";
}
