namespace Kestrova;

public sealed class RudidWeaponLevelUpgradePriceJsonData : CurrencyJsonData
{
    public string owner = "", Rating = "0";
    public int level;

    /// Drones and weapons number their rows alike, and share one table.
    internal override string Key => $"{owner}_{pk}";

    public RudidWeaponLevelUpgradePriceJsonData() => ModelType = RudidStaticDataMap.LEVELPRICEKEY;
}
