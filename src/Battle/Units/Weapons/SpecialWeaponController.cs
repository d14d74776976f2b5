namespace Kestrova;

/// <summary>Fires a weapon that the player has been given for one use.</summary>
public sealed class SpecialWeaponController : Component
{
    const float FiringTime = 1;

    /// <summary>Made from the template when it is first called.</summary>
    public WeaponScript? weapon { get => field.NullIfDestroyed(); set; }
    public Template? weaponTemplate;
    public SceneObject? target { get => field.NullIfDestroyed(); set; }

    /// <summary>The key of the gift.</summary>
    public string specialWeaponPk = "";

    /// <summary>The number of the gift's button on the screen.</summary>
    public int weaponID;

    protected override void OnCreated() => Listen(MessageManagerScript.PlayerFireSpecialWeaponEventList, OnFire);

    void OnFire(string specialPk)
    {
        if (specialPk != specialWeaponPk || MissionManagerScript.IsFrozen || MissionManagerScript.IsDecided
            || !PersistentDataManager.CanFireWeapon)
            return;

        weapon ??= CreateWeapon();
        if (weapon is not { } launcher || !launcher.IsReadyToFire())
            return;

        if (!PersistentDataManager.UseGift(specialPk, saveImmediate: true))
            return;

        AudioManagerScript.PlayAudioClipByName(specialPk == $"{GiftType.SOLCannon}"
            ? AudioManagerScript.CLIP_NAME_FIRE_SPECIAL_ICBM   // the solar cannon's siren, despite the name
            : AudioManagerScript.CLIP_NAME_FIRE_SPECIAL_AIRSTRIKE);
        launcher.Owner.SetParent(Owner);
        launcher.Owner.LocalPosition = default;
        if (target is { } aim)
            launcher.OnStartFiringTarget(aim);
        else
            launcher.OnStartFiring();

        After(FiringTime, StopFiring);
        if (PersistentDataManager.GetNumGifts(specialPk) == 0)
            MessageManagerScript.DisableSpecialWeaponEvent(specialPk, weaponID);
    }

    WeaponScript? CreateWeapon() => weaponTemplate?.New(parent: Owner, configure: o =>
        o.Get<InstigatorScript>()?.SetInstigator(Player.Drone)).Get<WeaponScript>();

    void StopFiring() => weapon?.OnStopFiring();
}
