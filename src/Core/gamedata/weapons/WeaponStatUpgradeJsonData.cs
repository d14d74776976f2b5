/*
 * Adds one stat's worth at one level to a currency row; statsValue is still text.
 */
namespace Kestrova;

public sealed class WeaponStatUpgradeJsonData : CurrencyJsonData
{
    public string stat = "", owner = "", statsValue = "0", use_explosion_prefab = "", show_in_ui = "";
    public int level, barPercentage;

    public WeaponStatUpgradeJsonData() => ModelType = RudidStaticDataMap.WEAPONSTATUPGRADEKEY;
}
