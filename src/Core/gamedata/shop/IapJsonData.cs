/*
 * Adds a name and a product id to a currency row.
 */
namespace Kestrova;

public sealed class IapJsonData : CurrencyJsonData
{
    public string display_name = "", ProductId = "";

    public IapJsonData() => ModelType = RudidStaticDataMap.IAPKEY;
}
