namespace Kestrova;

/// <summary>How something is sold: what can change without a new version of the game.</summary>
public abstract class SaleTerms : RudidGameData
{
    /// <summary>The limit on purchases: "2;60" allows two within 60 minutes.</summary>
    public string PurCnt = "";

    /// <summary>Whether the shop sells the item at all. <see cref="IsOnDiscount"/> tells of a reduced price.</summary>
    public bool IsOnSale;

    /// <summary>"OFFER" for a timed offer.</summary>
    public string Type = "";

    /// <summary>How long a timed offer lasts, in minutes.</summary>
    public string ActiveDuration = "";

    /// <summary>What makes a timed offer come up, as a text for <see cref="OfferCondition.ReadAll"/>.</summary>
    public string TriggerCondition = "";

    /// <summary>Nothing reads it.</summary>
    public string UserCategory = "";

    /// <summary>Percent less to pay.</summary>
    public string Discount = "";

    /// <summary>Percent more to get.</summary>
    public string Bonus = "";
    public bool IsOnDiscount;

    /// <summary>The amount in a bundle with a single item; 0 keeps the bundle's own amount.</summary>
    public int Qty;

    /// <summary>From and to, in seconds since 1970: "1700000000;1700086400".</summary>
    public string OfferTimer = "";

    /// <summary>The item's place in lists.</summary>
    public int OrderID;

    // A price that replaces the record's own; -1 where there is none.
    public int PremiumCurrency = -1;
    public int StandardCurrency = -1;
    public int BattleTokens = -1;
    public int Tickets = -1;
    public int Currency5 = -1;

    public bool IsHotSelling;
    public bool IsNewItem;

    /// <summary>Percent off when all levels of a drone or weapon are bought at once.</summary>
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
