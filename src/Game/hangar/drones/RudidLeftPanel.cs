/*
 * Shows the selected drone's details and lets the player buy, equip or upgrade it. Messages from
 * the lists reach Select, which stores the drone and has the base class refresh; the base class
 * reads it back through Gear, Stats, IsEquipped and NextLevel. Buying runs from GearSale.Ask
 * through UnlockRudid to Take, and equipping goes to Take directly.
 */
namespace Kestrova;

/// The drone that the player looks at.
public sealed class RudidLeftPanel : BuyEquipedUpgrade
{
    /// <summary>
    /// Null until the first selection message. Gear and NextLevel allow for that, while the other
    /// members count on a drone being there.
    /// </summary>
    RudidStaticData? selectedRudidData;

    protected override GearStaticData? Gear => selectedRudidData;
    protected override IEnumerable<StatRow> Stats => GearStats.Of(selectedRudidData!);
    protected override bool IsEquipped => PersistentDataManager.GetCurrentRudidPK() == selectedRudidData!.pk;

    /// <summary>
    /// Null when no drone is selected or it has no level statistics. The statistics are fetched
    /// when the property is read but the drone when the action runs, so read it again after each
    /// selection.
    /// </summary>
    protected override Action? NextLevel => selectedRudidData?.GetRudidLevelStatsList() is { } stats
        ? () => PersistentDataManager.UpgradeRudidStat(selectedRudidData, stats, true)
        : null;

    public override void Build()
    {
        // The base class creates head, so it has to build first.
        base.Build();
        head.Button("", "info", ButtonKind.Quiet).Named("Info").Size(40, 40).Clicked =
            () => RudidInfoPanel.Open(selectedRudidData!, isBackPerform: true);
    }

    protected override void RegisterListeners()
    {
        base.RegisterListeners();
        Listen(MessageManagerScript.OnRudidSlotItemClick, (_, drone) => Select(drone));
        Listen(MessageManagerScript.OnRudidSelectionSwitchEvent, (_, drone) => Select(drone));
        Listen(MessageManagerScript.OnRudidFullUpgrade, Select);
    }

    void Select(RudidStaticData drone)
    {
        selectedRudidData = drone;
        Refresh();
    }

    protected override void OnEqupippedBtnClick()
    {
        Rudid4HVA.InfoRudidWeapon("Equip", selectedRudidData!, true);
        Take(isBought: false);
    }

    void Take(bool isBought)
    {
        var drone = selectedRudidData!;
        // If the drone can't be made the current one, nothing is refreshed or announced.
        if (!PersistentDataManager.SetCurrentRudid(drone.pk))
            return;
        // Only a new drone gets the default loadout; equipping an owned one keeps the player's
        // weapons. It comes before the refresh and the event, so that both find the loadout in
        // place.
        if (isBought)
            PersistentDataManager.SetDefaultLoadout(drone);
        Refresh();
        MessageManagerScript.OnRudidEquippedEvent(drone.droenPkAsEnum, drone, isBought);
    }

    protected override void onBuyBtnClick() => GearSale.Ask(selectedRudidData!, UnlockRudid);

    void UnlockRudid(CurrencyType TypeOfCurrency, bool isTierLevelLock)
    {
        // A purchase that fails ends here, without sound and without equipping the drone.
        if (!RudidPersistentData.RudidPurchase(selectedRudidData!, TypeOfCurrency, isTierLevelLock))
            return;
        AudioManagerScript.PlayAudioClipByName("CLIP_NAME_RUDID_EQUIP");
        Take(isBought: true);
    }

    protected override void OnclickFullUpgrade() => RudidFullUpgradePopup.Open(selectedRudidData!);
}
