namespace Kestrova;

/// <summary>Boosters for the next missions: players buy them, and choose which ones to take along.</summary>
public sealed partial class CanvasEnhancementScreen : Q_Panel
{
    public const string Name = "CanvasEnhancementScreen";

    readonly List<EnhancementSlotButton> ListConsumableSolt = [];
    int currentIndex;

    GiftStaticData CurrentGiftItem => ListConsumableSolt[currentIndex].GetGiftData;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.EquipEnhancementEvent, ToggleEquipBooster);
    }

    protected override void OnStarted()
    {
        RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, PersistentDataManager.GetCurrentRudidPK());   // shows its model
        currentIndex = Math.Max(0,
            ListConsumableSolt.FindIndex(card => card.GetGiftData.pk == PersistentDataManager.currentBooster));
        OnShowSelectedItem();
    }

    public override void OnExit() => RudidWeaponManager.Instance?.DestoryModelOnScreenChange();

    static void BackToHangar(HangerState view)
    {
        PersistentDataManager.GoToRudidSlectScreen = view == HangerState.RudidSelect;
        if (view == HangerState.WeaponSelect)
            PersistentDataManager.m_RecommendedSlot = WeaponStaticData.WeaponType.Cannon;   // the hangar then opens the cannon's slot

        RUDID_PanelManager.PreviousState();
    }

    void Choose(int index)
    {
        currentIndex = index;
        OnShowSelectedItem();
    }

    /// <summary>Buys one more of the chosen booster.</summary>
    void UpgradeSelectedItem()
    {
        var gift = CurrentGiftItem;
        var price = CurrentGiftItem.price.GetCurrency(0);
        if (price is null)
            return;

        using (PersistentDataManager.SaveTogether())
        {
            if (!PersistentDataManager.TryPurchase(price.CType, price.getValue, "EnhancementGift",
                $"Enhancement_gift_{gift.pk}", 1))
            {
                D_Panel_UpgradePopUp.CreateGoToStore(price.CType, price.getValue);
                return;
            }

            PersistentDataManager.PurchaseGift(gift.pk, 1, _isConvert: true);   // TryPurchase has reported the purchase
            if (!PersistentDataManager.IsBoosterEquiped(gift.type))
                ToggleEquipBooster((int)gift.type);
        }

        ListConsumableSolt[currentIndex].UpdateSlot();
        OnShowSelectedItem();
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Purchased);
        Rudid_Analytics_Adapter.TrackPurchaseEnhancement(gift, 1, price.CType);
    }

    static void ToggleEquipBooster(int type)
    {
        PersistentDataManager.ToggleEquipBooster(type);
        PersistentDataManager.SavePlayerData();
        MessageManagerScript.EquipBooster(type);   // only updates the booster's card
    }
}
