namespace Kestrova;

public sealed class RudidWeaponLevelUpgradePriceJsonData : CurrencyJsonData
{
    public string owner = "";
    public string Rating = "0";
    public int level;

    /// <summary>Drones and weapons number their rows alike, and share one table.</summary>
    internal override string Key => $"{owner}_{pk}";

    public RudidWeaponLevelUpgradePriceJsonData() => ModelType = RudidStaticDataMap.LEVELPRICEKEY;
}
