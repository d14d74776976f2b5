namespace Kestrova;

public sealed class CurrencyCostJsonData : CurrencyJsonData
{
    public string owner_model = "";

    public CurrencyCostJsonData() => ModelType = RudidStaticDataMap.CURRENCYCOSTKEY;
}
