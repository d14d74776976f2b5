namespace Kestrova;

/// What one stat of a drone is worth at one level.
public sealed class RudidStatUpgradeStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string owner = "", statTypeName = "";
    public int level, statValue, barPercentage;
    public ERudidStatType statType;

    protected override string ClientIdPrefix => "droneupgrade_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RudidStatUpgradeJsonData)data;
        (pk, owner, level) = (row.pk, row.owner, row.level);
        (statTypeName, statType) = (row.stat_type, RudidGameData.NamedOrNone<ERudidStatType>(row.stat_type));
        (statValue, barPercentage) = (row.value, row.bar_percentage);
    }

    public void ConnectToRelation() => StaticDataFinder.GetRudid(owner)?.AddStatUpgradeLevel(this);
}
