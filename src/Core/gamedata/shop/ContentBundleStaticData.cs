/*
 * Turns a StoreJsonData row into a bundle. SetUpJsonData copies the texts, parses the names into
 * enums and looks up the shop's terms by key; the members for price and contents then work on
 * these fields, on items and on the state of a live offer.
 */
namespace Kestrova;

/// Something that the shop sells.
public sealed partial class ContentBundleStaticData : StaticRecord, IStaticJsonGameData
{
    public int HVAID;
    public ContentBundleType type;
    public ContentBundleSubType subType;
    public PurchaseCurrencyType purchaseCurrencyType;
    public float regularPrice;

    public string displayNameKey = "", bannerDescKey = "";
    public string imageUrl = "", bundleImageUrl = "", bannerImage = "", bannerImageUrl = "", homeBannerImage = "",
        homeBannerImageUrl = "";

    /// The shop's terms for this bundle. Without them it isn't sold.
    public PmtParamConfig? paramConfig;
    public List<ContentBundleItemStaticData> items = [];

    /// The bundle fully upgrades its drones and weapons, which the player may own already.
    public bool isUpgradeOffer;

    protected override string ClientIdPrefix => "content_bundle_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (StoreJsonData)data;
        (pk, HVAID) = (row.pk, row.HVAID);
        type = Utility.ParseEnum(ContentBundleType.None, row.type);
        subType = Utility.ParseEnum(ContentBundleSubType.None, row.SubType);
        purchaseCurrencyType = Utility.ParseEnum(PurchaseCurrencyType.None, row.purchaseCurrencyType);
        var inCents = purchaseCurrencyType == PurchaseCurrencyType.IAP;
        // Only real-money prices are in cents: 499 becomes 4.99 for IAP but stays 499 for Gold.
        // The currency must be parsed before this.
        regularPrice = row.regular_price_in_cents / (inCents ? 100f : 1);
        (displayNameKey, bannerDescKey) = (row.display_name_key, row.banner_desc_key);
        (imageUrl, bundleImageUrl) = (row.image_url, row.bundle_image_url);
        (bannerImage, bannerImageUrl) = (row.banner_Image, row.banner_image_url);
        (homeBannerImage, homeBannerImageUrl) = (row.home_banner_Image, row.home_banner_image_url);
        // Goes by pk, which must be set first. Without terms this is null, and OwnPrice falls back
        // to regularPrice.
        paramConfig = StaticDataManager.GetParamConfig(pk);
        if (paramConfig != null)
            paramConfig.HVAIDValue = HVAID.ToString();
    }
}
