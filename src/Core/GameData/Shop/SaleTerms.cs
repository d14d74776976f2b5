namespace Kestrova;

/// <summary>How something is sold: what can change without a new version of the game.</summary>
public abstract class SaleTerms : RudidGameData
{
    /// <summary>How many purchases are allowed within how many minutes: "2;60".</summary>
    public string PurCnt = "";
    public bool IsOnSale;

    /// <summary>"OFFER" makes it a timed offer.</summary>
    public string Type = "";

    // Only for timed offers.

    /// <summary>In minutes.</summary>
    public string ActiveDuration = "";

    /// <summary>What makes the offer come up, as a text for <see cref="OfferCondition.ReadAll"/>.</summary>
    public string TriggerCondition = "";

    public string UserCategory = "";

    /// <summary>Percent less to pay.</summary>
    public string Discount = "";

    /// <summary>Percent more to get.</summary>
    public string Bonus = "";
    public bool IsOnDiscount;

    /// <summary>How many a bundle of one item gives; 0 leaves that to the bundle.</summary>
    public int Qty;

    /// <summary>From and to, in seconds since 1970: "1700000000;1700086400".</summary>
    public string OfferTimer = "";

    /// <summary>Its place in lists.</summary>
    public int OrderID;

    // A price that replaces the record's own; -1 where there is none.
    public int PremiumCurrency = -1;
    public int StandardCurrency = -1;
    public int BattleTokens = -1;
    public int Tickets = -1;
    public int Currency5 = -1;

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
