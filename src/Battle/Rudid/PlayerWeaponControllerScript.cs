namespace Kestrova;

/// <summary>Holds the weapon that the player has chosen, shows its state, and carries the drone's flares.</summary>
public sealed class PlayerWeaponControllerScript : Component
{
    const float FlareReloadTime = 7.5f;

    public Template? flareTemplate;

    /// <summary>Whether the drone has flares at all.</summary>
    public bool IsRudidHasFlare;

    public WeaponScript? m_Weapon { get => field.NullIfDestroyed(); private set; }
    public WeaponScript? m_CountermeasureWeapon { get => field.NullIfDestroyed(); private set; }

    PlayerWeaponStateScript? m_WeaponStateHud { get => field.NullIfDestroyed(); set; }

    /// <summary>The trigger is held, and a shot is still due: the first one, or with automatic weapons always the next.</summary>
    bool isShotPending;

    public SceneObject? GetWeaponRef() => m_Weapon?.Owner;

    protected override void OnCreated() => Listen(MessageManagerScript.NamedEventList, OnNamedEvent);

    void OnNamedEvent(string eventName, string eventMessage)
    {
        if (eventName == "OnPlayerFireModeStart")
            Send("OnFireModeStart");
        else if (eventName == "OnPlayerFireModeEnd")
            Send("OnFireModeEnd");
    }

    protected override void OnStarted()
    {
        if (flareTemplate is null)
            return;

        var count = PersistentDataManager.GetCurrentRudidStatValue(ERudidStatType.CounterMeasures);
        var flares = flareTemplate.New(parent: RigPoints.LowerCenter ?? Owner,
            configure: o => o.Get<InstigatorScript>()?.SetInstigator(Owner));
        m_CountermeasureWeapon = flares.Get<WeaponScript>();
        if (count >= 1 && m_CountermeasureWeapon is { } weapon)
        {
            weapon.m_ClipSize = count;
            weapon.m_CurrentClipAmmo = count;
            weapon.m_ReloadTime = count * FlareReloadTime;
            IsRudidHasFlare = true;
        }

        MessageManagerScript.PlayerCountermeasureActivatedEvent(flares, IsRudidHasFlare);   // the drone has its flare launcher
    }

    /// <summary>
    /// Fires for a trigger that was pulled too early and is still held: in the pause after a shot, during a reload, while the gun is
    /// too hot, or while nothing may be fired at all.
    /// </summary>
    protected override void OnFrame()
    {
        if (!PersistentDataManager.CanFireWeapon)
            m_Weapon?.OnStopFiring();
        else if (isShotPending && m_Weapon is { FireValid: true } weapon && weapon.IsReadyToFire())   // loaded and not busy
            weapon.OnStartFiring();
    }

    protected override void OnDestroyed() => Unsubscribe();

    public void SetWeaponRef(SceneObject? weapon)
    {
        m_WeaponStateHud ??= Scene.FindByPath("WeaponState_TextMesh")?.Get<PlayerWeaponStateScript>();
        Unsubscribe();
        isShotPending = false;
        m_Weapon = weapon?.Get<WeaponScript>();
        if (m_Weapon is not { } chosen)
            return;

        chosen.WeaponFiredEventList += OnFired;
        chosen.WeaponReadyEventList += OnReady;
        chosen.WeaponReloadedEventList += OnReady;
        chosen.WeaponStartReloadEventList += OnStartReload;
        chosen.WeaponWaitToFireEventList += OnWaitToFire;
        chosen.WeaponOverheatEventList += OnOverheat;
        ShowState(chosen);
    }

    void Unsubscribe()
    {
        if (m_Weapon is not { } old)
            return;

        old.WeaponFiredEventList -= OnFired;
        old.WeaponReadyEventList -= OnReady;
        old.WeaponReloadedEventList -= OnReady;
        old.WeaponStartReloadEventList -= OnStartReload;
        old.WeaponWaitToFireEventList -= OnWaitToFire;
        old.WeaponOverheatEventList -= OnOverheat;
    }

    void ShowState(WeaponScript weapon)
    {
        if (weapon.IsReadyToFire())
            OnReady(weapon.Owner);
        else if (weapon.IsReloading)
            OnStartReload(weapon.Owner);
        else if (weapon.IsWaitingToFire())
            OnWaitToFire(weapon.Owner);
        else if (weapon.m_Overheated)
            OnOverheat(weapon.Owner);
    }

    void OnFired(SceneObject weapon)
    {
        isShotPending &= m_Weapon!.m_FireMode == WeaponFireMode.EFM_Auto;
        Get<PlayerRudidControllerScript>()?.OnWeaponFireEffects();
    }

    void OnReady(SceneObject weapon) => m_WeaponStateHud?.ShowReady();
    void OnWaitToFire(SceneObject weapon) => m_WeaponStateHud?.ShowWaiting();
    void OnOverheat(SceneObject weapon) => m_WeaponStateHud?.ShowOverheated();

    void OnStartReload(SceneObject weapon)
    {
        if (m_Weapon is { m_ReloadOverTime: false })   // other weapons reload shot by shot
            m_WeaponStateHud?.ShowReloading();
    }

    public void OnFireWeapon()
    {
        isShotPending = true;
        if (PersistentDataManager.CanFireWeapon)
            m_Weapon?.OnStartFiring();
    }

    public void OnStopFiringWeapon()
    {
        isShotPending = false;
        m_Weapon?.OnStopFiring();
    }

    public void OnFireWeaponTarget(SceneObject target)
    {
        if (PersistentDataManager.CanFireWeapon)
            m_Weapon?.OnStartFiringTarget(target);
    }

    public void OnFireWeaponPosition(Vector3 targetPos)
    {
        if (PersistentDataManager.CanFireWeapon)
            m_Weapon?.OnStartFiringPosition(targetPos);
    }

    /// <summary>Fires a flare. <paramref name="currentAmmo"/> is how many were left before.</summary>
    public void OnFireCountermeasures(SceneObject target, int currentAmmo)
    {
        if (m_CountermeasureWeapon is not { } flares)
            return;

        flares.OnStartFiringTarget(target);
        flares.OnStopFiring();
        MessageManagerScript.PlayerFiredCountermeasuresEvent(currentAmmo);
    }
}
