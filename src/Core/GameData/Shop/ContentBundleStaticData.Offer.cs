namespace Kestrova;

public sealed partial class ContentBundleStaticData
{
    /// <summary>The timed offer that is built on the bundle.</summary>
    public OfferItem? PackOffer;

    /// <summary>When the bundle's offer begins, in seconds since 1970; -1 for never.</summary>
    public double storeOfferStartTime = -1;

    /// <summary>When the bundle's offer ends, in seconds since 1970; -1 for never.</summary>
    public double storeOfferEndTime = -1;

    /// <summary>The bundle's offer runs now. Set by the shop.</summary>
    public bool IsStoreOffer;

    /// <summary>This upgrade pack is offered. Set by the shop.</summary>
    public bool IsOfferProductActive;

    /// <summary>Levels of the players who see the bundle; null for all.</summary>
    public List<int>? EligiblePlayerLevelList;

    /// <summary>Tiers of the players who see the bundle; null for all.</summary>
    public List<int>? EligibleTierNumberList;

    /// <summary>Kinds of players who see the bundle; null for all.</summary>
    public USERCATEGORY[]? UserCategoryName;

    /// <summary>The bundle is offered only on certain days after the installation.</summary>
    public bool IsCheckInstalDayOffer;

    /// <summary>Today is a day on which <see cref="IsCheckInstalDayOffer"/> allows the bundle.</summary>
    public bool IsInstalDayOffer;

    /// <summary>The bundle's place in the shop, which shows lower numbers first.</summary>
    public int orderID;

    /// <summary>Whether the shop sells the bundle, at whatever price.</summary>
    public bool IsOnSale() => paramConfig?.IsOnSale == true;

    public bool IsHotSelling => paramConfig?.IsHotSelling == true;
    public bool IsNewItem => paramConfig?.IsNewItem == true;

    /// <summary>An offer runs, and the player hasn't bought it as often as allowed (<see cref="IsOfferPurchaseCap"/>).</summary>
    public bool ISOfferActive => !IsOfferPurchaseCap && (m_IsGOWOfferItemVisible || IsStoreOffer);

    public double GetOfferEndTime
    {
        get
        {
            if (IsOfferPurchaseCap)
                return -1;

            if (m_IsGOWOfferItemVisible)
                return m_GowOfferEndTime;

            return IsStoreOffer ? storeOfferEndTime : -1;
        }
    }

    /// <summary>True for a pack that is offered when the tutorial ends.</summary>
    public bool isThisFTUE_ENDStarterPack() =>
        PackOffer?.offerConditions.Contains(new(TriggerPoint.PLACEMENT, (int)Placement.FTUE_END)) == true;

    /// <summary>Takes over price, amount and purchase limit from the shop's terms, <see cref="paramConfig"/>.</summary>
    public void UpdatePmtConfig()
    {
        if (paramConfig is not { } terms)
            return;

        orderID = terms.OrderID;
        OnlyItem?.SetValue(terms);
        purchaseCurrencyType = terms.GetCurrencyType();
        if (!IsForRealMoney)
        {
            regularPrice = terms.Getprice();
            if (terms.IsOnDiscount)
                discountedPrice = (int)(regularPrice - Utility.ParseStrToFloat(terms.Discount, 0) * regularPrice / 100);
        }

        if (terms.OfferTimer != "")
            SetOfferTime(terms.OfferTimer, ';');

        SetPurchaseCount();
        if (PackOffer != null)
            PackOffer.SetUpdate(this);
        else if (terms.Type == "OFFER")
            OfferManager.Instance.AddOfferItem(terms);
    }

    /// <summary>"from;to", in seconds since 1970.</summary>
    public void SetOfferTime(string text, char separator)
    {
        storeOfferStartTime = -1;
        storeOfferEndTime = -1;
        var times = text.Trim();
        if (times == "")
            return;

        if (times.Split(separator) is [var from, var to])
        {
            storeOfferStartTime = Utility.ParseStrToDouble(from, 0);
            storeOfferEndTime = Utility.ParseStrToDouble(to, 0);
        }
        else
            Game.Current.Log.Error($"{pk} has no time span for its offer: {times}");
    }
}
