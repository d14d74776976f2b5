/*
 * Shows the headline of the selected drone and, below it, one of two things in the same place. An
 * owned drone shows its repair, any other the kinds of weapon slot it offers. Build makes the
 * parts, RegisterListeners ties them to the selection and upgrade messages, and each message ends
 * in Show, which redraws everything from the drone it is given.
 */
namespace Kestrova;

/// Tells about the drone that the player looks at: how far its repair is, or which weapons it could carry.
public sealed class RudidCentralPanel : CanvasBase
{
    /// <summary>
    /// The order here is the order of the icons on screen.
    /// </summary>
    static readonly ESlotType[] m_SlotList =
        [ESlotType.Cannon, ESlotType.Rocket, ESlotType.Missile, ESlotType.Bomb, ESlotType.Any];

    GearHeadline headline = null!;
    RudidRepairPanel m_RudidRepair = null!;
    SceneObject m_WeaponSlotPanel = null!;

    public void Build()
    {
        (trans, alphaOn, delayOn) = (PanelTransition.ALPHA, 1, Look.PopupIn);
        headline = GearHeadline.Build(Owner);
        var below = Owner.Box("Below").Left(0).Right(0).Bottom(0).Height(72);
        m_WeaponSlotPanel = below.Row(16).Named("Slots");
        m_RudidRepair = RudidRepairPanel.Build(below.Box("Repair").Width(520).Height(72));
    }

    protected override void RegisterListeners()
    {
        Listen(MessageManagerScript.OnRudidSlotItemClick, (_, drone) => Show(drone));
        Listen(MessageManagerScript.OnRudidSelectionSwitchEvent, (_, drone) => Show(drone));
        Listen(MessageManagerScript.OnRudidFullUpgrade, Show);
        // This message also comes for weapons, which must not replace the drone on show.
        Listen(MessageManagerScript.OnReturnUpgradeCallBack, gear =>
        {
            if (gear is RudidStaticData drone)
                Show(drone);
        });
    }

    void Show(RudidStaticData drone)
    {
        headline.Show(drone);
        m_WeaponSlotPanel.Active = !drone.IsOwned;
        // Null tells the repair panel that there is no drone to follow, which keeps it from
        // showing one that isn't owned.
        m_RudidRepair.OnSetRudidRepairData(drone.IsOwned ? drone : null);
        // The row is filled anew on each call, so without this the icons would pile up.
        Utility.DestroyTransformChild(m_WeaponSlotPanel);
        // This counts kinds, not places: a drone with cannon and bomb slots gives 2, with two
        // bright icons and three faint ones, however many cannons it carries.
        var slots = m_SlotList.Where(slot => PersistentDataManager.HasRudidSlot(drone, slot)).ToList();
        foreach (var slot in m_SlotList)
        {
            var colour = slots.Contains(slot) ? Look.Text : Look.Text3.Alpha(.5f);
            m_WeaponSlotPanel.Icon(Utility.GetSpriteType(slot), 34, colour).IsOutlined = true;
        }
        m_WeaponSlotPanel.Text($"{slots.Count} {LocalizationPlatform.GetTranslatedText("Label_WeaponSlot")}").IsOutlined = true;
    }
}
