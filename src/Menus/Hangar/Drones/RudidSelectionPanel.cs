namespace Kestrova;

public sealed class RudidSelectionPanel : GearList
{
    protected override void InitializePanel() =>
        Fill("Label_Drones", StaticDataFinder.GetAllDrones(), PersistentDataManager.GetSelectedRudid());

    /// <summary>The list opens on the drone in use.</summary>
    protected override void PrepareEnablePanel(bool instant) => Mark(PersistentDataManager.GetSelectedRudid());

    protected override bool IsEquipped(GearStaticData gear) => gear.pk == PersistentDataManager.GetCurrentRudidPK();

    protected override void Choose(GearStaticData gear) =>
        MessageManagerScript.OnRudidSlotItemClickEvent(((RudidStaticData)gear).droenPkAsEnum, (RudidStaticData)gear);
}
