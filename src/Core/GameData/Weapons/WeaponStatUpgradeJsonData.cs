namespace Kestrova;

public sealed class WeaponStatUpgradeJsonData : CurrencyJsonData
{
    public string stat = "";

    /// <summary>The key of the weapon that has the stat.</summary>
    public string owner = "";
    public string statsValue = "0";

    /// <summary>The name of the template for the explosion at this level.</summary>
    public string use_explosion_prefab = "";

    /// <summary>Whether screens show the stat: "true" or "false".</summary>
    public string show_in_ui = "";
    public int level;
    public int barPercentage;

    public WeaponStatUpgradeJsonData() => ModelType = RudidStaticDataMap.WEAPONSTATUPGRADEKEY;
}
