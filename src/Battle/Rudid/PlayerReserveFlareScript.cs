namespace Kestrova;

/// <summary>Fires a flare out of the player's reserve when the last one is gone.</summary>
public sealed class PlayerReserveFlareScript : Component
{
    public static readonly Signal usedReserveFlare = new();

    protected override void OnStarted() => Listen(MessageManagerScript.PlayerFiredCountermeasuresEventList, OnFired);

    void OnFired(int currentAmmo)
    {
        if (currentAmmo >= 1 || MissionManagerScript.IsDecided || !PersistentDataManager.IsBoosterEquiped(GiftType.ReserveFlares))
            return;

        if (!PersistentDataManager.UseGift($"{GiftType.ReserveFlares}", true))
            return;

        Get<WeaponScript>()?.StartFiring();
        usedReserveFlare.Raise();
    }
}
