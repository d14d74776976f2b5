namespace Kestrova;

public sealed class WeaponStatUpgradeJsonData : CurrencyJsonData
{
    public string stat = "";
    public string owner = "";
    public string statsValue = "0";
    public string use_explosion_prefab = "";
    public string show_in_ui = "";
    public int level;
    public int barPercentage;

    public WeaponStatUpgradeJsonData() => ModelType = RudidStaticDataMap.WEAPONSTATUPGRADEKEY;
}
