namespace Kestrova;

/// How the shop sells a drone, a weapon or a bundle: what can change without a new version of the game.
public sealed class PmtParamConfig : RudidGameData
{
    /// Set by the record that the row is about.
    public string? HVAIDValue;

    /// How often it is sold in how many minutes: "2;60".
    public string PurCnt = "";
    public bool IsOnSale;

    /// "OFFER" makes it a timed offer, with these.
    public string Type = "", ActiveDuration = "", TriggerCondition = "", UserCategory = "";

    /// In percent: less to pay, or more to get.
    public string Discount = "", Bonus = "";
    public bool IsOnDiscount;

    /// How many a bundle of one item gives; 0 leaves that to the bundle.
    public int Qty;

    /// From and to, in seconds since 1970: "1700000000;1700086400".
    public string OfferTimer = "";
    public int OrderID = 1000;

    /// A price that replaces the record's own; -1 where there is none.
    public int PremiumCurrency = -1, StandardCurrency = -1, BattleTokens = -1, Tickets = -1, Currency5 = -1;

    public bool IsHotSelling, IsNewItem, IsComingSoon;
    public string fullUpgradeDiscount = "";

    (CurrencyType Type, int Amount)[] Amounts =>
    [
        (CurrencyType.Standard, StandardCurrency), (CurrencyType.Premium, PremiumCurrency),
        (CurrencyType.BattleTokens, BattleTokens), (CurrencyType.Tickets, Tickets), (CurrencyType.Currency5, Currency5),
    ];

    public void UpdateCurrency(PurchaseCost price)
    {
        if (Getprice() < 1)
            return;
        price.Clear();
        foreach (var (type, amount) in Amounts)
            if (amount != -1)
                price.ReplaceValue(type, amount);
    }

    public int Getprice() => Amounts.Select(entry => entry.Amount).FirstOrDefault(amount => amount > 0, -1);

    /// What the bundle is paid with; real money when no price is given.
    public PurchaseCurrencyType GetCurrencyType() =>
        StandardCurrency > 0 ? PurchaseCurrencyType.Cash
        : PremiumCurrency > 0 ? PurchaseCurrencyType.Gold
        : BattleTokens > 0 ? PurchaseCurrencyType.BattleTokens
        : Tickets > 0 ? PurchaseCurrencyType.Tickets
        : PurchaseCurrencyType.IAP;

    public void UpdateConfig(PmtParamConfig other)
    {
        (PurCnt, IsOnSale, Type, ActiveDuration) = (other.PurCnt, other.IsOnSale, other.Type, other.ActiveDuration);
        (TriggerCondition, UserCategory, OfferTimer) = (other.TriggerCondition, other.UserCategory, other.OfferTimer);
        (Discount, Bonus, IsOnDiscount, Qty) = (other.Discount, other.Bonus, other.IsOnDiscount, other.Qty);
        (OrderID, PremiumCurrency, StandardCurrency) = (other.OrderID, other.PremiumCurrency, other.StandardCurrency);
        (BattleTokens, Tickets, Currency5) = (other.BattleTokens, other.Tickets, other.Currency5);
        (IsHotSelling, IsNewItem, fullUpgradeDiscount) = (other.IsHotSelling, other.IsNewItem, other.fullUpgradeDiscount);
    }
}
