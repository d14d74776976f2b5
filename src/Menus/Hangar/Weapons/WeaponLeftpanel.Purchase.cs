namespace Kestrova;

partial class WeaponLeftpanel
{
    /// <summary>Sells the weapon. A player who has no slot for it is asked first, unless they buy it early, at the higher price.</summary>
    protected override void onBuyBtnClick()
    {
        if (HasSlot || selectedWeaponData!.IsGrindCurrenyLock())
            GearSale.Ask(selectedWeaponData!, UnlockWeapon);
        else
            WeaponPurchaseAttention.Open(selectedWeaponData!, () => GearSale.Ask(selectedWeaponData!, UnlockWeapon));
    }

    void UnlockWeapon(CurrencyType TypeOfCurrency, bool _isTierLevelLock)
    {
        var weapon = selectedWeaponData!;
        if (!WeaponPersistentData.WeaponPurchase(weapon, TypeOfCurrency, _isTierLevelLock))
            return;

        AudioManagerScript.PlayAudioClipByName("CLIP_NAME_WEAPON_UNLOCKED");
        MessageManagerScript.OnUnlockWeaponUpgradeAfterPurchase(weapon.weaponPKAsEnum, weapon);
        if (!PersistentDataManager.WeaponIsEquiped(DronePk, weapon.pk))
            PurchaseCongrat.Open(weapon, OnPurchaseCompleted);
    }

    void OnPurchaseCompleted()
    {
        if (HasSlot)
            Equip(isBought: true);
    }
}
