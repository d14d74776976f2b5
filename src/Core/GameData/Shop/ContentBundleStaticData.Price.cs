using System.Globalization;

namespace Kestrova;

public sealed partial class ContentBundleStaticData
{
    /// <summary>The entry in the device's store, for a bundle that is sold for real money. Null until the store knows it.</summary>
    public StoreProduct? appStoreProduct;

    /// <summary>Price during a discount.</summary>
    public float discountedPrice;

    /// <summary>Price during a discount of a live offer.</summary>
    public float GowPrice;

    /// <summary>A live offer runs.</summary>
    public bool m_IsGOWOfferItemVisible;

    /// <summary>The live offer is a discount. Nothing sets this to true.</summary>
    public bool m_isGOWDisCount;

    /// <summary>What the live offer gives on top, in percent.</summary>
    public float GowBounes;

    /// <summary>When the live offer ends, in seconds since 1970.</summary>
    public double m_GowOfferEndTime;

    bool IsForRealMoney => purchaseCurrencyType == PurchaseCurrencyType.IAP;

    /// <summary>The price in the game's money. Packs of the subtype MaxOut have a discount only while their own offer runs.</summary>
    float InGamePrice
    {
        get
        {
            var lacksOffer = subType == ContentBundleSubType.MaxOut && !IsStoreOffer;
            var isSoldOut = IsOfferPurchaseCap;
            if (paramConfig?.IsOnDiscount != true || isSoldOut || lacksOffer)
                return regularPrice;

            return m_isGOWDisCount ? GowPrice : discountedPrice;
        }
    }

    /// <summary>The price that the player pays now.</summary>
    public float price => IsForRealMoney ? GetOrignalPrice : InGamePrice;

    public string formattedPrice => IsForRealMoney && appStoreProduct is { } product
        ? product.formattedPrice
        : $"{InGamePrice}";

    /// <summary>The price without discounts; for real money, the store's price.</summary>
    public float GetOrignalPrice
    {
        get
        {
            if (!IsForRealMoney || appStoreProduct is not { } product)
                return regularPrice;

            var number = product.price.Replace("₹", "").Trim();   // rupee prices may come with the sign
            return float.TryParse(number, NumberStyles.Any, CultureInfo.InvariantCulture, out var amount) ? amount : regularPrice;
        }
    }

    public string currencyCode => appStoreProduct?.currencyCode ?? "";
    public string priceAmountMicros => appStoreProduct?.priceAmountMicros ?? "";
    public string purchaseID => paramConfig?.pk ?? appStoreProduct?.productIdentifier ?? pk;

    /// <summary>Max for real money.</summary>
    public CurrencyType GetCurrencyType() => purchaseCurrencyType switch
    {
        PurchaseCurrencyType.Gold => CurrencyType.Premium,
        PurchaseCurrencyType.Cash => CurrencyType.Standard,
        PurchaseCurrencyType.BattleTokens => CurrencyType.BattleTokens,
        PurchaseCurrencyType.Tickets => CurrencyType.Tickets,
        _ => CurrencyType.Max,
    };

    /// <summary>Only packs of cash get cheaper in a live offer. Nothing calls this method.</summary>
    public void SetGowPrice(float discountPercent)
    {
        if (type == ContentBundleType.Standard)
            GowPrice = MathF.Round(regularPrice - regularPrice * discountPercent / 100);
    }

    public bool IsOnDiscount => !IsOfferPurchaseCap && (m_IsGOWOfferItemVisible || paramConfig?.IsOnDiscount == true);

    string Percent => m_IsGOWOfferItemVisible ? $"{GowBounes}" : paramConfig?.Discount ?? "";

    public string DiscountText => IsOfferPurchaseCap || Percent == "" ? "" : $"{Percent}%";

    /// <summary>The discount, or the bonus of a live offer, in percent: a number without its sign, "0" for none. Nothing reads it.</summary>
    public string DiscountAmount => IsOfferPurchaseCap || Percent == "" ? "0" : Percent;
}
