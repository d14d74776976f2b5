namespace Kestrova;

public sealed class RudidStatUpgradeJsonData : CurrencyJsonData
{
    public int level, value, bar_percentage;
    public string owner = "", stat_type = "";

    public RudidStatUpgradeJsonData() => ModelType = RudidStaticDataMap.DRONESTATUPGRADEKEY;
}
