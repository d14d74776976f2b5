namespace Kestrova;

/// <summary>How something is sold: what can change without a new version of the game.</summary>
public abstract class SaleTerms : RudidGameData
{
    /// <summary>How many purchases are allowed within how many minutes: "2;60".</summary>
    public string PurCnt = "";
    public bool IsOnSale;

    /// <summary>"OFFER" makes it a timed offer, to which the other three belong.</summary>
    public string Type = "", ActiveDuration = "", TriggerCondition = "", UserCategory = "";

    /// <summary>In percent: less to pay, or more to get.</summary>
    public string Discount = "", Bonus = "";
    public bool IsOnDiscount;

    /// <summary>How many a bundle of one item gives; 0 leaves that to the bundle.</summary>
    public int Qty;

    /// <summary>From and to, in seconds since 1970: "1700000000;1700086400".</summary>
    public string OfferTimer = "";

    /// <summary>Its place in lists.</summary>
    public int OrderID;

    /// <summary>A price that replaces the record's own; -1 where there is none.</summary>
    public int PremiumCurrency = -1, StandardCurrency = -1, BattleTokens = -1, Tickets = -1, Currency5 = -1;

    public bool IsHotSelling;
    public bool IsNewItem;
    public string fullUpgradeDiscount = "";

    protected void CopyFrom(SaleTerms other)
    {
        PurCnt = other.PurCnt;
        IsOnSale = other.IsOnSale;
        Type = other.Type;
        ActiveDuration = other.ActiveDuration;
        TriggerCondition = other.TriggerCondition;
        UserCategory = other.UserCategory;
        OfferTimer = other.OfferTimer;
        Discount = other.Discount;
        Bonus = other.Bonus;
        IsOnDiscount = other.IsOnDiscount;
        Qty = other.Qty;
        OrderID = other.OrderID;
        PremiumCurrency = other.PremiumCurrency;
        StandardCurrency = other.StandardCurrency;
        BattleTokens = other.BattleTokens;
        Tickets = other.Tickets;
        Currency5 = other.Currency5;
        IsHotSelling = other.IsHotSelling;
        IsNewItem = other.IsNewItem;
        fullUpgradeDiscount = other.fullUpgradeDiscount;
    }
}
