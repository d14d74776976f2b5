namespace Kestrova;

public abstract partial class GearStaticData
{
    public PurchaseCost price = new();

    /// <summary>Percent off when all levels are bought at once.</summary>
    public float fullUpgradeDiscount;

    /// <summary>The shop's terms for this drone or weapon. Without them it isn't sold.</summary>
    public PmtParamConfig? paramConfig;

    /// <summary>Players below this level pay more than <see cref="price"/>; -1: nobody does.</summary>
    public int L_Unlock = -1;

    /// <summary>Players below this tier pay more than <see cref="price"/>; -1: nobody does.</summary>
    public int T_Unlock = -1;

    public abstract bool IsOwned { get; }

    public bool IsShown => IsOnSale();

    /// <summary>Whether the shop sells the drone or weapon, at whatever price.</summary>
    public bool IsOnSale() => paramConfig?.IsOnSale == true;

    public int orderID => paramConfig?.OrderID ?? 1;

    /// <summary>Lists show what the player owns first.</summary>
    public string GetSortedName() => $"{(IsOwned ? 0 : 1)}_{orderID:D5}_{pk}";

    public int GetSortedIndex() => Utility.ParseStrToInt($"{(IsOwned ? 0 : 1)}{orderID:D5}", 0);

    /// <summary>Takes over price and discount from the shop's terms, <see cref="paramConfig"/>.</summary>
    public void UpdatePmtConfig()
    {
        paramConfig?.UpdateCurrency(price);
        fullUpgradeDiscount = Utility.ParseStrToFloat(paramConfig?.fullUpgradeDiscount, 0);
    }

    public int GetUnlockTierNumber() => T_Unlock;
    public int GetUnlockLevelNumber() => L_Unlock;
}
