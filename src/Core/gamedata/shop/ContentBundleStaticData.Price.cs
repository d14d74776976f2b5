using System.Globalization;

namespace Kestrova;

public sealed partial class ContentBundleStaticData
{
    /// <summary>The entry in the device's store, for a bundle that is sold for real money. Null until the store knows it.</summary>
    public StoreProduct? appStoreProduct;

    /// <summary>Price during a discount, and during one of a live offer.</summary>
    public float discountedPrice, GowPrice;

    /// <summary>A live offer runs, maybe as a discount; its bonus is in percent, its end in seconds since 1970.</summary>
    public bool m_IsGOWOfferItemVisible, m_isGOWDisCount;
    public float GowBounes;
    public double m_GowOfferEndTime;

    bool IsForRealMoney => purchaseCurrencyType == PurchaseCurrencyType.IAP;

    /// <summary>Most upgrade packs are only cheaper in an offer of their own.</summary>
    float OwnPrice =>
        paramConfig?.IsOnDiscount != true || IsOfferPurchaseCap || (subType == ContentBundleSubType.MaxOut && !IsStoreOffer)
            ? regularPrice
            : m_isGOWDisCount ? GowPrice : discountedPrice;

    public float price => IsForRealMoney ? GetOrignalPrice : OwnPrice;

    public string formattedPrice => IsForRealMoney && appStoreProduct is { } product
        ? product.formattedPrice
        : $"{OwnPrice}";

    /// <summary>The store may put its currency's sign into the number.</summary>
    public float GetOrignalPrice => IsForRealMoney && appStoreProduct is { } product
        ? float.TryParse(product.price.Replace("₹", "").Trim(), NumberStyles.Any, null, out var amount) ? amount : regularPrice
        : regularPrice;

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

    /// <summary>Only packs of cash get cheaper in a live offer.</summary>
    public void SetGowPrice(float discountPercent)
    {
        if (type == ContentBundleType.Standard)
            GowPrice = MathF.Round(regularPrice - regularPrice * discountPercent / 100);
    }

    public bool IsOnDiscount => !IsOfferPurchaseCap && (m_IsGOWOfferItemVisible || paramConfig?.IsOnDiscount == true);

    string Percent => m_IsGOWOfferItemVisible ? $"{GowBounes}" : paramConfig?.Discount ?? "";

    public string DiscountText => IsOfferPurchaseCap || Percent == "" ? "" : $"{Percent}%";
    public string DiscountAmount => IsOfferPurchaseCap || Percent == "" ? "0" : Percent;
}
