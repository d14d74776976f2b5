/*
 * Carries one row of a drone's stat upgrades, the stat still as text, until
 * RudidStatUpgradeStaticData parses it.
 */
namespace Kestrova;

public sealed class RudidStatUpgradeJsonData : CurrencyJsonData
{
    public int level;
    public int value;
    public int bar_percentage;

    /// <summary>The key of the drone.</summary>
    public string owner = "";

    public string stat_type = "";

    public RudidStatUpgradeJsonData() => ModelType = RudidStaticDataMap.DRONESTATUPGRADEKEY;
}
