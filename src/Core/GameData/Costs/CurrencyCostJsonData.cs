namespace Kestrova;

public sealed class CurrencyCostJsonData : CurrencyJsonData
{
    /// <summary>The table of the records that have this price.</summary>
    public string owner_model = "";

    public CurrencyCostJsonData() => ModelType = RudidStaticDataMap.CURRENCYCOSTKEY;
}
