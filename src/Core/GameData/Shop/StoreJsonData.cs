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

    /// <summary>The web address of a picture, which is downloaded but shown nowhere.</summary>
    public string bundle_image_url = "";

    /// <summary>Nothing reads this value.</summary>
    public string banner_Image = "";

    /// <summary>The web address of a picture, which is downloaded but shown nowhere.</summary>
    public string banner_image_url = "";

    /// <summary>The name of the picture in promotions, from the folder Places.</summary>
    public string home_banner_Image = "";

    /// <summary>The web address of the picture on the news card.</summary>
    public string home_banner_image_url = "";

    public StoreJsonData() => ModelType = RudidStaticDataMap.CONTENTBUNDLEKEY;
}
