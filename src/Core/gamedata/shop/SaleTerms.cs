namespace Kestrova;

/// How something is sold: what can change without a new version of the game.
public abstract class SaleTerms : RudidGameData
{
    /// How many purchases are allowed within how many minutes: "2;60".
    public string PurCnt = "";
    public bool IsOnSale;

    /// "OFFER" makes it a timed offer, to which the other three belong.
    public string Type = "", ActiveDuration = "", TriggerCondition = "", UserCategory = "";

    /// In percent: less to pay, or more to get.
    public string Discount = "", Bonus = "";
    public bool IsOnDiscount;

    /// How many a bundle of one item gives; 0 leaves that to the bundle.
    public int Qty;

    /// From and to, in seconds since 1970: "1700000000;1700086400".
    public string OfferTimer = "";

    /// Its place in lists.
    public int OrderID;

    /// A price that replaces the record's own; -1 where there is none.
    public int PremiumCurrency = -1, StandardCurrency = -1, BattleTokens = -1, Tickets = -1, Currency5 = -1;

    public bool IsHotSelling, IsNewItem;
    public string fullUpgradeDiscount = "";

    protected void Take(SaleTerms other)
    {
        (PurCnt, IsOnSale, Type, ActiveDuration) = (other.PurCnt, other.IsOnSale, other.Type, other.ActiveDuration);
        (TriggerCondition, UserCategory, OfferTimer) = (other.TriggerCondition, other.UserCategory, other.OfferTimer);
        (Discount, Bonus, IsOnDiscount, Qty) = (other.Discount, other.Bonus, other.IsOnDiscount, other.Qty);
        (OrderID, PremiumCurrency, StandardCurrency) = (other.OrderID, other.PremiumCurrency, other.StandardCurrency);
        (BattleTokens, Tickets, Currency5) = (other.BattleTokens, other.Tickets, other.Currency5);
        (IsHotSelling, IsNewItem, fullUpgradeDiscount) = (other.IsHotSelling, other.IsNewItem, other.fullUpgradeDiscount);
    }
}
