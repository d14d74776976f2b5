namespace Kestrova;

/// <summary>Sells weapons.</summary>
public static class WeaponPersistentData
{
    /// <summary>
    /// Buys the weapon. With <paramref name="_isTierLevelLock"/>, the player hasn't reached its tier or rank yet, and pays the higher price. A player who has
    /// too little is led to the shop. False if nothing was bought, as with <see cref="CurrencyType.None"/>.
    /// </summary>
    public static bool WeaponPurchase(WeaponStaticData _weaponData, CurrencyType TypeOfCurrency, bool _isTierLevelLock) =>
        GearSale.Sell(_weaponData, TypeOfCurrency, _isTierLevelLock, "WeaponSelection", "Weapon_Unlock_Sink", price =>
        {
            PersistentDataManager.UnlockWeapon(_weaponData.pk);
            Rudid_Analytics_Adapter.TrackUnlockWeapon(_weaponData.pk, TypeOfCurrency, price);
        });
}
