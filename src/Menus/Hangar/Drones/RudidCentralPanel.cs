namespace Kestrova;

/// <summary>Tells about the drone that the player looks at: how far its repair is, or which weapons it could carry.</summary>
public sealed class RudidCentralPanel : CanvasBase
{
    static readonly ESlotType[] m_SlotList =
        [ESlotType.Cannon, ESlotType.Rocket, ESlotType.Missile, ESlotType.Bomb, ESlotType.Any];

    GearHeadline headline = null!;
    RudidRepairPanel m_RudidRepair = null!;
    SceneObject m_WeaponSlotPanel = null!;

    public void Build()
    {
        FadeInWhenShown();
        headline = GearHeadline.Build(Owner);
        m_WeaponSlotPanel = Owner.Column(12).Named("Slots").Left(0).Right(0).Bottom(0);
        m_RudidRepair = RudidRepairPanel.Build(Owner.Column().Named("Repair").Width(560).Bottom(0));
    }

    protected override void RegisterListeners()
    {
        Listen(MessageManagerScript.OnRudidSlotItemClick, (_, drone) => Show(drone));
        Listen(MessageManagerScript.OnRudidSelectionSwitchEvent, (_, drone) => Show(drone));
        Listen(MessageManagerScript.OnRudidFullUpgrade, Show);
        Listen(MessageManagerScript.OnReturnUpgradeCallBack, upgradedGear =>
        {
            if (upgradedGear is RudidStaticData drone)
                Show(drone);
        });
    }

    void Show(RudidStaticData drone)
    {
        headline.Show(drone);
        m_WeaponSlotPanel.Active = !drone.IsOwned;
        m_RudidRepair.OnSetRudidRepairData(drone.IsOwned ? drone : null);
        Utility.DestroyTransformChild(m_WeaponSlotPanel);
        var slots = m_SlotList.Where(slot => PersistentDataManager.HasRudidSlot(drone, slot)).ToList();
        m_WeaponSlotPanel.Text($"{slots.Count} {LocalizationPlatform.GetTranslatedText("Label_WeaponSlot")}", Font.Emphasis)
            .IsOutlined = true;
        var row = m_WeaponSlotPanel.Row(12, Align.Stretch).Even().Height(104);
        foreach (var slot in m_SlotList)
        {
            var field = row.Plate(PlateKind.Glass).Owner;
            var colour = slots.Contains(slot) ? Look.PrimaryText : Look.MutedText.Alpha(0.6f);
            field.Icon(slots.Contains(slot) ? Utility.GetSpriteType(slot) : "lock", 36, colour).Top(16);
            field.Text($"Label_{slot}", Font.Small, colour, Align.Centre).Left(6).Right(6).Bottom(12);
        }
    }
}
