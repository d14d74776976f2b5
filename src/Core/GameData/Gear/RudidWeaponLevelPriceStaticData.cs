/*
 * Holds the price and rating of one level and files itself with its owner, whose MaxUpgrade rises
 * to this level if it was lower. The level must therefore be set before connecting.
 */
using System.Globalization;

namespace Kestrova;

/// <summary>The price and the rating of one level of a drone or a weapon.</summary>
public sealed class RudidWeaponLevelPriceStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string owner = "";
    public int level;
    public float Rating;
    public PurchaseCost price = new();

    protected override string RecordIdPrefix => "weaponstatupgrade_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RudidWeaponLevelUpgradePriceJsonData)data;
        pk = row.Key;
        owner = row.owner;
        level = row.level;
        price = row.SetCurrency();
        // The invariant culture reads "2.5" alike under any regional setting; text that is no
        // number gives 0.
        Rating = float.TryParse(row.Rating, NumberStyles.Any, CultureInfo.InvariantCulture, out var rating) ? rating : 0;
    }

    public void ConnectToRelation()
    {
        // Drones are searched first, so a key found there never reaches the weapons.
        if (StaticDataFinder.GetRudid(owner) is { } drone)
            drone.AddStatsLevelPrice(this);
        else
            StaticDataFinder.GetWeapon(owner)?.AddStatsLevelPrice(this);
    }
}
