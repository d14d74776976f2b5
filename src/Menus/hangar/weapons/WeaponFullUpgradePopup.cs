namespace Kestrova;

[Templates]
public sealed class WeaponFullUpgradePopup : FullUpgradePopup<WeaponStaticData>
{
    const string Name = "WeaponFullUpgrade_UGUI";

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o => o.Add<WeaponFullUpgradePopup>().Build(o));

    public static void Open(WeaponStaticData weapon) => Open(weapon, Name);

    protected override IEnumerable<StatRow> Stats(bool toTop) => GearStats.Of(Gear, toTop);
    protected override void Upgrade() => PersistentDataManager.FullyUpgradeWeapon(Gear.pk, false);
    protected override void Tell() => MessageManagerScript.OnWeaponFullUpgradeEvent(Gear);
}
