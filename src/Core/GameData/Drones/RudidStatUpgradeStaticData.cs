/*
 * Holds one stat's value and bar length at one level, copied from a row by SetUpJsonData.
 * ConnectToRelation then files it with its drone, which groups it by level and statType, so both
 * must be set before.
 */
namespace Kestrova;

/// <summary>What one stat of a drone is worth at one level.</summary>
public sealed class RudidStatUpgradeStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    /// <summary>The key of the drone.</summary>
    public string owner = "";

    public string statTypeName = "";
    public int level;
    public int statValue;
    public int barPercentage;
    public ERudidStatType statType;

    protected override string RecordIdPrefix => "droneupgrade_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RudidStatUpgradeJsonData)data;
        pk = row.pk;
        owner = row.owner;
        level = row.level;
        statTypeName = row.stat_type;
        statType = RudidGameData.ParseEnumOrDefault<ERudidStatType>(row.stat_type);
        statValue = row.value;
        barPercentage = row.bar_percentage;
    }

    /// <summary>
    /// An owner that names no drone leaves the record unconnected, and no drone's lookups find it.
    /// </summary>
    public void ConnectToRelation() => StaticDataFinder.GetRudid(owner)?.AddStatUpgradeLevel(this);
}
