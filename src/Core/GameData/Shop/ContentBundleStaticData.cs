namespace Kestrova;

/// <summary>Something that the shop sells.</summary>
public sealed partial class ContentBundleStaticData : StaticRecord, IStaticJsonGameData
{
    public int HVAID;
    public ContentBundleType type;
    public ContentBundleSubType subType;
    public PurchaseCurrencyType purchaseCurrencyType;
    public float regularPrice;

    public string displayNameKey = "";
    public string bannerDescKey = "";

    /// <summary>The name of a picture in the folder StoreBundle, not a web address.</summary>
    public string imageUrl = "";

    /// <summary>The web address of a picture, which is downloaded but shown nowhere.</summary>
    public string bundleImageUrl = "";

    /// <summary>Nothing reads this value.</summary>
    public string bannerImage = "";

    /// <summary>The web address of a picture, which is downloaded but shown nowhere.</summary>
    public string bannerImageUrl = "";

    /// <summary>The name of the picture in promotions, from the folder Places.</summary>
    public string homeBannerImage = "";

    /// <summary>The web address of the picture on the news card.</summary>
    public string homeBannerImageUrl = "";

    /// <summary>The shop's terms for this bundle. Without them it isn't sold.</summary>
    public PmtParamConfig? paramConfig;
    public List<ContentBundleItemStaticData> items = [];

    /// <summary>The bundle fully upgrades its drones and weapons, which the player may own already.</summary>
    public bool isUpgradeOffer;

    protected override string RecordIdPrefix => "content_bundle_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (StoreJsonData)data;
        pk = row.pk;
        HVAID = row.HVAID;
        type = Utility.ParseEnum(ContentBundleType.None, row.type);
        subType = Utility.ParseEnum(ContentBundleSubType.None, row.SubType);
        purchaseCurrencyType = Utility.ParseEnum(PurchaseCurrencyType.None, row.purchaseCurrencyType);
        var inCents = purchaseCurrencyType == PurchaseCurrencyType.IAP;
        regularPrice = row.regular_price_in_cents / (inCents ? 100f : 1);
        displayNameKey = row.display_name_key;
        bannerDescKey = row.banner_desc_key;
        imageUrl = row.image_url;
        bundleImageUrl = row.bundle_image_url;
        bannerImage = row.banner_Image;
        bannerImageUrl = row.banner_image_url;
        homeBannerImage = row.home_banner_Image;
        homeBannerImageUrl = row.home_banner_image_url;
        paramConfig = StaticDataManager.GetParamConfig(pk);
        if (paramConfig != null)
            paramConfig.HVAIDValue = HVAID.ToString();
    }
}
