namespace Kestrova;

public sealed class StoreJsonData : RudidGameData
{
    public int HVAID;

    /// <summary>In cents only if the bundle is sold for real money (IAP); otherwise in whole units of <see cref="purchaseCurrencyType"/>.</summary>
    public int regular_price_in_cents;

    public string type = "";
    public string SubType = "";
    public string purchaseCurrencyType = "";
    public string display_name_key = "";
    public string banner_desc_key = "";

    /// <summary>The name of a picture in the folder StoreBundle, not a web address.</summary>
    public string image_url = "";

    public string bundle_image_url = "";
    public string banner_Image = "";
    public string banner_image_url = "";
    public string home_banner_Image = "";
    public string home_banner_image_url = "";

    public StoreJsonData() => ModelType = RudidStaticDataMap.CONTENTBUNDLEKEY;
}
