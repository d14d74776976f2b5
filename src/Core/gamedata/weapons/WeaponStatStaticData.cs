/*
 * Converts a WeaponStatJsonData row into typed values: the range becomes floats, show_in_ui a
 * bool, and the stat's name is kept beside the enum parsed from it. The owner's key is only
 * stored; unlike WeaponStatUpgradeStaticData, this record has no step that hands it to a weapon.
 */
namespace Kestrova;

/// The range of a weapon's stat from its first level to its last. No file holds such rows yet.
public sealed class WeaponStatStaticData : StaticRecord, IStaticJsonGameData
{
    public string owner = "", statTypeName = "";
    public WeaponStatType statType;
    public float baseValue, fullyUpgradedValue;
    public int baseBarPercentage, fullyUpgradedBarPercentage;
    public bool isShownInUi;

    protected override string ClientIdPrefix => "weaponstat_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (WeaponStatJsonData)data;
        (pk, owner) = (row.pk, row.owner);
        (statTypeName, statType) = (row.stat_type, RudidGameData.NamedOrNone<WeaponStatType>(row.stat_type));
        baseValue = Utility.ParseStrToFloat(row.base_value, 0);
        fullyUpgradedValue = Utility.ParseStrToFloat(row.fully_upgraded_value, 0);
        (baseBarPercentage, fullyUpgradedBarPercentage) = (row.base_bar_percentage, row.fully_upgraded_bar_percentage);
        isShownInUi = RudidGameData.AsBool(row.show_in_ui);
    }
}
