/*
 * Supplies the weapon's side of the shared full-upgrade popup: the stat rows, the saved upgrade,
 * and the message after it, by which listening panels such as WeaponLeftpanel show the new values.
 */
namespace Kestrova;

[InitializedAtStart]
public sealed class WeaponFullUpgradePopup : FullUpgradePopup<WeaponStaticData>
{
    static readonly Popup<WeaponStaticData> popup = new("WeaponFullUpgrade_UGUI", (o, weapon) => o.Add<WeaponFullUpgradePopup>().Build(o, weapon));

    public static void Open(WeaponStaticData weapon) => popup.Open(weapon);

    protected override IEnumerable<StatRow> GetStats(bool toLastLevel) => GearStats.GetRows(Gear, toLastLevel);
    protected override void Upgrade() => PersistentDataManager.FullyUpgradeWeapon(Gear.pk, _isMaxOut: false);   // not out of a pack
    protected override void RaiseUpgraded() => MessageManagerScript.OnWeaponFullUpgradeEvent(Gear);
}
