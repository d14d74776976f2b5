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

    /// <summary>The item's place in lists, which show lower numbers first. 1 without terms of the shop.</summary>
    public int orderID => paramConfig?.OrderID ?? 1;

    /// <summary>A text to sort by, not a name to show: what the player owns comes first. Nothing calls this method.</summary>
    public string GetSortedName() => $"{(IsOwned ? 0 : 1)}_{orderID:D5}_{pk}";

    /// <summary>The number by which lists sort drones and weapons, not a place in a list: what the player owns comes first, then <see cref="orderID"/> counts.</summary>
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
