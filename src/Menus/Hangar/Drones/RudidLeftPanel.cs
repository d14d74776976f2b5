namespace Kestrova;

/// <summary>Details of the drone that the player looks at. The panel stands on the right, despite the name.</summary>
public sealed class RudidLeftPanel : BuyEquipedUpgrade
{
    RudidStaticData? selectedRudidData;
    Text nextSlot = null!;

    protected override GearStaticData? Gear => selectedRudidData;
    protected override IEnumerable<StatRow> Stats => GearStats.GetRows(selectedRudidData!);
    protected override bool IsEquipped => PersistentDataManager.GetCurrentRudidPK() == selectedRudidData!.pk;
    protected override int MinLevelsToShowLevel => 2;
    protected override float RatingToCome => Gear!.IsOwned ? Gear.NextRating : Gear.MaxRating;

    protected override Action? UpgradeToNextLevel => selectedRudidData?.GetRudidLevelStatsList() is { } stats
        ? () => PersistentDataManager.UpgradeRudidStat(selectedRudidData, stats, saveImmediate: true)
        : null;

    public override void Build()
    {
        base.Build();
        var info = head.Button("", "info", ButtonKind.Bare, Key.I).Named("Info").Size(48, 48);
        info.Tip = "Label_Loadout";
        info.Clicked = () => RudidInfoPanel.Open(selectedRudidData!, closesWithBackKey: true);
    }

    protected override void BuildRemark()
    {
        nextSlot = Owner.IconText("info", "", font: Font.Small);
        nextSlot.Wraps = true;
    }

    protected override void UpdateStatBars(GearStaticData gear)
    {
        base.UpdateStatBars(gear);
        var drone = selectedRudidData!;
        nextSlot.Value = Enumerable.Range(0, PersistentDataManager.rudidSoltCount)
            .Where(slot => drone.FindOpeningLevel(slot) != null)
            .Select(slot => LocalizationPlatform.FormatText("Label_OpensSlot", $"{drone.FindOpeningLevel(slot)}",
                LocalizationPlatform.GetTranslatedText($"Label_{drone.SlotTypeAtLastLevel(slot)}")))
            .FirstOrDefault("");
        nextSlot.Owner.Parent!.Active = nextSlot.Value != "";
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
        Rudid4HVA.InfoRudidWeapon("Equip", selectedRudidData!, isEquip: true);
        Equip(isBought: false);
    }

    void Equip(bool isBought)
    {
        var drone = selectedRudidData!;
        if (!PersistentDataManager.SetCurrentRudid(drone.pk))
            return;

        if (isBought)
            PersistentDataManager.SetDefaultLoadout(drone);

        Refresh();
        MessageManagerScript.OnRudidEquippedEvent(drone.droenPkAsEnum, drone, isBought);
    }

    protected override void onBuyBtnClick() => GearSale.Ask(selectedRudidData!, UnlockRudid);

    /// <summary>Buys the drone; with <paramref name="isTierLevelLock"/> at the higher price, before its tier or rank is reached.</summary>
    void UnlockRudid(CurrencyType TypeOfCurrency, bool isTierLevelLock)
    {
        if (!RudidPersistentData.RudidPurchase(selectedRudidData!, TypeOfCurrency, isTierLevelLock))
            return;

        AudioManagerScript.PlayAudioClipByName("CLIP_NAME_RUDID_EQUIP");
        Equip(isBought: true);
    }

    protected override void OnclickFullUpgrade() => RudidFullUpgradePopup.Open(selectedRudidData!);
}
