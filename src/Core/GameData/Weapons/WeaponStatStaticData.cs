namespace Kestrova;

/// <summary>The range of a weapon's stat from its first level to its last. No file holds such rows yet.</summary>
public sealed class WeaponStatStaticData : StaticRecord, IStaticJsonGameData
{
    /// <summary>The key of the weapon that has the stat.</summary>
    public string owner = "";

    public string statTypeName = "";
    public WeaponStatType statType;
    public float baseValue;
    public float fullyUpgradedValue;
    public int baseBarPercentage;
    public int fullyUpgradedBarPercentage;
    public bool isShownInUi;

    protected override string RecordIdPrefix => "weaponstat_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (WeaponStatJsonData)data;
        pk = row.pk;
        owner = row.owner;
        statTypeName = row.stat_type;
        statType = RudidGameData.ParseEnumOrDefault<WeaponStatType>(row.stat_type);
        baseValue = Utility.ParseStrToFloat(row.base_value, 0);
        fullyUpgradedValue = Utility.ParseStrToFloat(row.fully_upgraded_value, 0);
        baseBarPercentage = row.base_bar_percentage;
        fullyUpgradedBarPercentage = row.fully_upgraded_bar_percentage;
        isShownInUi = RudidGameData.AsBool(row.show_in_ui);
    }
}
