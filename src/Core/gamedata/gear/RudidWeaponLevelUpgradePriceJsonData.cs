namespace Kestrova;

public sealed class RudidWeaponLevelUpgradePriceJsonData : CurrencyJsonData
{
    public string owner = "", Rating = "0";
    public int level;

    /// Drones and weapons count their rows alike, in one table.
    internal override string Key => $"{owner}_{pk}";

    public RudidWeaponLevelUpgradePriceJsonData() => ModelType = RudidStaticDataMap.LEVELPRICEKEY;
}
