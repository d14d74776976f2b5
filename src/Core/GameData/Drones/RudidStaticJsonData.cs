/*
 * Carries a drone's row as read; RudidStaticData parses its texts into enums and flags.
 */
namespace Kestrova;

public sealed class RudidStaticJsonData : CurrencyJsonData
{
    public string HVAID = "";
    public string category = "";
    public string GameMode = "";
    public string IsAutoFlare = "";
    /// <summary>
    /// Null makes SetUp throw a FormatException; an empty list is accepted.
    /// </summary>
    public string[]? attributes;
    public int minTier;
    public int maxTier;

    public RudidStaticJsonData() => ModelType = RudidStaticDataMap.DRONEKEY;
}
