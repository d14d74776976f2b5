namespace Kestrova;

/// <summary>What one stat of a weapon is worth at one level.</summary>
public sealed class WeaponStatUpgradeStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    /// <summary>The key of the weapon that has the stat.</summary>
    public string owner = "";

    public string statPrimaryName = "";
    public int level;
    public int barPercentage;
    public WeaponStatType statType;
    public float statsValue;
    public bool isShownInUi;

    /// <summary>The template of the explosion at this level.</summary>
    public string explosionPrefabName = "";

    protected override string RecordIdPrefix => "weaponstatupgrade_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (WeaponStatUpgradeJsonData)data;
        pk = row.pk;
        owner = row.owner;
        level = row.level;
        statPrimaryName = row.stat;
        statType = RudidGameData.ParseEnumOrDefault<WeaponStatType>(row.stat);
        statsValue = Utility.ParseStrToFloat(row.statsValue, 0);
        barPercentage = row.barPercentage;
        isShownInUi = RudidGameData.AsBool(row.show_in_ui);
        explosionPrefabName = row.use_explosion_prefab;
    }

    public void ConnectToRelation() => StaticDataFinder.GetWeapon(owner)?.AddStatUpgradeLevel(this);
}
