namespace Kestrova;

public sealed class WeaponStatJsonData : RudidGameData
{
    public string fully_upgraded_value = "0";
    public string base_value = "0";

    /// <summary>Whether screens show the stat: "true" or "false".</summary>
    public string show_in_ui = "";

    /// <summary>The key of the weapon that has the stat.</summary>
    public string owner = "";
    public string stat_type = "";
    public int fully_upgraded_bar_percentage;
    public int base_bar_percentage;

    public WeaponStatJsonData() => ModelType = RudidStaticDataMap.WEAPONSTATKEY;
}
