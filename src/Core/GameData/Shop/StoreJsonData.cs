namespace Kestrova;

public sealed class StoreJsonData : RudidGameData
{
    public int HVAID;
    public int regular_price_in_cents;
    public string type = "";
    public string SubType = "";
    public string purchaseCurrencyType = "";
    public string display_name_key = "";
    public string banner_desc_key = "";
    public string image_url = "";
    public string bundle_image_url = "";
    public string banner_Image = "";
    public string banner_image_url = "";
    public string home_banner_Image = "";
    public string home_banner_image_url = "";

    public StoreJsonData() => ModelType = RudidStaticDataMap.CONTENTBUNDLEKEY;
}
