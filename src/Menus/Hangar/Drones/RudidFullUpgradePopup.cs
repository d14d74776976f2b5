namespace Kestrova;

/// <summary>Sells all remaining levels of a drone, and shows the weapon slots that they open.</summary>
[InitializedAtStart]
public sealed class RudidFullUpgradePopup : FullUpgradePopup<RudidStaticData>
{
    static readonly Popup<RudidStaticData> popup = new("RudidFullUpgrade_UGUI", (o, drone) => o.Add<RudidFullUpgradePopup>().Build(o, drone));

    public static void Open(RudidStaticData drone) => popup.Open(drone);

    protected override IEnumerable<StatRow> GetStats(bool toLastLevel) =>
        GearStats.GetRows(Gear, toLastLevel).Where(row => row.Icon != Utility.GetSpriteType(ERudidStatType.WeaponSlots));

    protected override void BuildMore(SceneObject panel)
    {
        var row = panel.Row(14).Named("Slots");
        row.Icon(Utility.GetSpriteType(ERudidStatType.WeaponSlots));
        row.Text("Label_Slots", colour: Look.SecondaryText).Grow();
        for (var slot = 0; slot < PersistentDataManager.rudidSoltCount; slot++)
        {
            var currentType = PersistentDataManager.GetWeaponSlotType(Gear, slot);
            var lastType = Gear.SlotTypeAtLastLevel(slot);
            if (lastType != ESlotType.NotAvailable)
                row.Icon(Utility.GetSpriteType(lastType), 32, currentType == lastType ? Look.PrimaryText : Look.Good);
        }
    }

    protected override void Upgrade() => PersistentDataManager.FullyUpgradeRudid(Gear.pk, _isMaxOut: false);
    protected override void RaiseUpgraded() => MessageManagerScript.OnRudidFullUpgradeEvent(Gear);
}
