namespace Kestrova;

public sealed class RudidWeaponLevelUpgradePriceJsonData : CurrencyJsonData
{
    /// <summary>The key of the drone or weapon whose upgrade has this price.</summary>
    public string owner = "";

    public string Rating = "0";
    public int level;

    /// <summary>Contains the owner, since drones and weapons share one table, and number their rows alike.</summary>
    internal override string Key => $"{owner}_{pk}";

    public RudidWeaponLevelUpgradePriceJsonData() => ModelType = RudidStaticDataMap.LEVELPRICEKEY;
}
