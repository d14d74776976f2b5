namespace Kestrova;

static class GearSale
{
    /// <summary>
    /// Opens the purchase popup. Before the gear's tier or rank is reached it costs more, and the popup says when the plain price begins.
    /// <paramref name="answer"/> gets the chosen currency (None for a refusal), and whether the gear is bought early, at the higher price.
    /// </summary>
    public static void Ask(GearStaticData gear, Action<CurrencyType, bool> answer)
    {
        if (gear.IsGrindCurrenyLock())
            D_Panel_RestrictedPurchase.Open(gear, answer);
        else
            D_Panel_PurchaseSlotPopUp.Open(gear, answer);
    }

    /// <summary>
    /// Sells a drone or a weapon, unless the player owns it already. Payment and goods are saved together. <paramref name="sourceName"/> and
    /// <paramref name="source"/> tell analytics where and for what the player paid.
    /// </summary>
    public static bool Sell(GearStaticData gear, CurrencyType currency, bool isEarly, string sourceName, string source,
        Action<int> give) =>
        Sell(gear, currency, (isEarly ? gear.GetLockPrice() : gear.price).GetCurrencyValue(currency), sourceName, source, give);

    /// <summary>Sells at the given price. Leads players who can't pay to the shop; <paramref name="leave"/> is called when they go there.</summary>
    public static bool Sell(GearStaticData gear, CurrencyType currency, int price, string sourceName, string source,
        Action<int> give, Action? leave = null)
    {
        if (currency == CurrencyType.None || gear.IsOwned)
            return false;

        using (PersistentDataManager.SaveTogether())
            if (PersistentDataManager.TryPurchase(currency, price, sourceName, source, 1))
            {
                give(price);
                return true;
            }

        D_Panel_UpgradePopUp.CreateGoToStore(currency, price, leave);
        return false;
    }
}
