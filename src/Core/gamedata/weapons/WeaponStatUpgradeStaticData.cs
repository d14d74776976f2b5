/*
 * Reads one upgrade row and then hands itself to its weapon. SetUpJsonData must run first, because
 * it sets owner, the key by which ConnectToRelation finds the weapon.
 */
namespace Kestrova;

/// What one stat of a weapon is worth at one level.
public sealed class WeaponStatUpgradeStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string owner = "", statPrimaryName = "";
    public int level, barPercentage;
    public WeaponStatType statType;
    public float statsValue;
    public bool isShownInUi;

    /// The template of the explosion from this level on.
    public string explosionPrefabName = "";

    protected override string ClientIdPrefix => "weaponstatupgrade_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (WeaponStatUpgradeJsonData)data;
        (pk, owner, level) = (row.pk, row.owner, row.level);
        (statPrimaryName, statType) = (row.stat, RudidGameData.NamedOrNone<WeaponStatType>(row.stat));
        statsValue = Utility.ParseStrToFloat(row.statsValue, 0);
        (barPercentage, isShownInUi) = (row.barPercentage, RudidGameData.AsBool(row.show_in_ui));
        explosionPrefabName = row.use_explosion_prefab;
    }

    /// <summary>
    /// Weapons must be loaded by now. If the owner isn't found, the record is skipped without a
    /// message and no weapon gets this level's stat.
    /// </summary>
    public void ConnectToRelation() => StaticDataFinder.GetWeapon(owner)?.AddStatUpgradeLevel(this);
}
