namespace Kestrova;

/// <summary>Sells drones.</summary>
public static class RudidPersistentData
{
    /// <summary>
    /// Buys the drone. With <paramref name="isTierLevelLock"/>, the player hasn't reached its tier or rank yet, and pays the higher price. A player who has
    /// too little is led to the shop. False if nothing was bought, as with <see cref="CurrencyType.None"/>.
    /// </summary>
    public static bool RudidPurchase(RudidStaticData drone, CurrencyType TypeOfCurrency, bool isTierLevelLock) =>
        GearSale.Sell(drone, TypeOfCurrency, isTierLevelLock, "RudidSelection", "Rudid_Unlock_Sink", price =>
        {
            PersistentDataManager.UnlockRudid(drone.pk);
            Rudid_Analytics_Adapter.TrackUnlockRudid(drone, TypeOfCurrency, price);
        });
}
