using System.Globalization;

namespace Kestrova;

/// What a level of a drone or a weapon costs, and how good it makes it.
public sealed class RudidWeaponLevelPriceStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string owner = "";
    public int level;
    public float Rating;
    public PurchaseCost price = new();

    protected override string ClientIdPrefix => "weaponstatupgrade_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RudidWeaponLevelUpgradePriceJsonData)data;
        (pk, owner, level, price) = (row.Key, row.owner, row.level, row.SetCurrency());
        Rating = float.TryParse(row.Rating, NumberStyles.Any, null, out var rating) ? rating : 0;
    }

    public void ConnectToRelation()
    {
        if (StaticDataFinder.GetRudid(owner) is { } drone)
            drone.AddStatsLevelPrice(this);
        else
            StaticDataFinder.GetWeapon(owner)?.AddStatsLevelPrice(this);
    }
}
