/*
 * Carries one product row to IAPStaticData; its ModelType decides the table and record class that
 * TryAdd uses.
 */
namespace Kestrova;

public sealed class IapJsonData : CurrencyJsonData
{
    public string display_name = "";
    public string ProductId = "";

    public IapJsonData() => ModelType = RudidStaticDataMap.IAPKEY;
}
