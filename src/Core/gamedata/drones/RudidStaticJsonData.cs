namespace Kestrova;

public sealed class RudidStaticJsonData : CurrencyJsonData
{
    public string HVAID = "", category = "", GameMode = "", IsAutoFlare = "";
    public string[]? attributes;
    public int minTier, maxTier;

    public RudidStaticJsonData() => ModelType = RudidStaticDataMap.DRONEKEY;
}
