/*
 * Holds a stat's range as texts that start as "0"; WeaponStatStaticData parses them into floats.
 */
namespace Kestrova;

public sealed class WeaponStatJsonData : RudidGameData
{
    public string fully_upgraded_value = "0", base_value = "0", show_in_ui = "", owner = "", stat_type = "";
    public int fully_upgraded_bar_percentage, base_bar_percentage;

    public WeaponStatJsonData() => ModelType = RudidStaticDataMap.WEAPONSTATKEY;
}
