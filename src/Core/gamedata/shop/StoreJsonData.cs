/*
 * Holds a bundle's row as raw texts and numbers, which ContentBundleStaticData parses;
 * regular_price_in_cents is in cents only for IAP.
 */
namespace Kestrova;

public sealed class StoreJsonData : RudidGameData
{
    public int HVAID, regular_price_in_cents;
    public string type = "", SubType = "", purchaseCurrencyType = "", display_name_key = "", banner_desc_key = "",
        image_url = "", bundle_image_url = "", banner_Image = "", banner_image_url = "", home_banner_Image = "",
        home_banner_image_url = "";

    public StoreJsonData() => ModelType = RudidStaticDataMap.CONTENTBUNDLEKEY;
}
