namespace Kestrova;

public sealed class RudidWeaponLevelUpgradePriceJsonData : CurrencyJsonData
{
    public string owner = "", Rating = "0";
    public int level;

    public RudidWeaponLevelUpgradePriceJsonData() => ModelType = RudidStaticDataMap.LEVELPRICEKEY;
}
