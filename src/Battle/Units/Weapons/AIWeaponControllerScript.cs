namespace Kestrova;

/// <summary>Fires a unit's weapons at the target that it has chosen.</summary>
public sealed partial class AIWeaponControllerScript : Component
{
    const float TargetCheckInterval = 0.25f;

    public List<StructWeaponData> m_WeaponList = [];

    // The weapon in hand.
    public CharacterWeaponType m_CharacterWeaponType;
    public float m_Range = -1;
    public SceneObject? m_WeaponRef { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_MuzzleRef { get => field.NullIfDestroyed(); set; }
    public Model? m_WeaponRenderer { get => field.NullIfDestroyed(); set; }
    public WeaponScript? m_Weapon { get => field.NullIfDestroyed(); set; }

    /// <summary>Seconds from the loss of the target until the unit reloads the weapon in hand; -1 for never.</summary>
    public float m_ReloadIdle = -1;

    /// <summary>Smallest factor on an enemy's damage. The mission's difficulty picks one between this and <see cref="damageMultEnemyMax"/>.</summary>
    public float damageMultEnemyMin = 1;
    public float damageMultEnemyMax = 1;

    /// <summary>Smallest factor on an ally's damage. The mission's difficulty picks one between this and <see cref="damageMultAllyMax"/>.</summary>
    public float damageMultAllyMin = 1;
    public float damageMultAllyMax = 1;

    public SceneObject? m_WeaponTarget { get => field.NullIfDestroyed(); private set; }

    /// <summary>The distance to the current target at which the unit fires: <see cref="m_Range"/> plus the target's size. 0 or less for any distance.</summary>
    float m_WeaponRange = -1;

    /// <summary>The unit has opened fire on its target. Whether the target is in range is checked anew each time.</summary>
    bool m_WeaponInRange;

    bool m_WeaponLOS;
    bool weaponUsesUnitLayer;

    /// <summary>The unit's target is a vehicle, which it smashes by hand.</summary>
    bool m_isTargetVehicleDestroy;
    bool m_isDestructionStarted;
    IStealth? stealth;

    protected override void OnCreated()
    {
        if (m_WeaponRef is not { } weapon)
            return;

        stealth = Get<IStealth>();
        SetWeaponLayer(weapon);
        m_Weapon = weapon.Get<WeaponScript>();
        Subscribe();
    }

    protected override void OnStarted() => CheckWeaponInventory();

    /// <summary>Puts the weapon back in hand and forgets orders, as the unit may come back from the pool.</summary>
    protected override void OnDisabled()
    {
        OnDead();
        CancelCalls();
        ShowWeapon(true);
        m_isTargetVehicleDestroy = false;
        m_isDestructionStarted = false;
        isWeaponSwitchInProgress = false;
    }

    protected override void OnDestroyed() => Unsubscribe();

    public void StopAIFiring() => m_Weapon?.OnStopFiring();

    [Message] void OnTargetLOS(bool active) => m_WeaponLOS = active;

    /// <summary>Kept, since battles make these calls all the time: new delegates each time would cost memory.</summary>
    Action DelayedTargetAcquiredCall => field ??= DelayedTargetAcquired;
    Action DelayedReloadCall => field ??= DelayedReload;

    [Message] void OnTargetAcquired(SceneObject target)
    {
        StopAIFiring();
        m_WeaponTarget = target;
        SetMostEligibleWeapon(target);
        CancelCall(DelayedReloadCall);
        if (m_Range > -1)
            m_WeaponRange = m_Range + (target.Get<HealthScript>()?.m_Size ?? 0);

        if (m_Weapon is null)
            return;

        stealth?.Activate();
        m_WeaponInRange = false;
        CancelCall(DelayedTargetAcquiredCall);
        DelayedTargetAcquired();
    }

    /// <summary>Fires as long as the target is in range and in sight, and checks that again a moment later.</summary>
    void DelayedTargetAcquired()
    {
        if (m_WeaponTarget is not { ActiveInScene: true } target)
            return;

        After(TargetCheckInterval, DelayedTargetAcquiredCall);
        var isInRange = m_WeaponLOS && (m_WeaponRange <= 0 || Vector3.Distance(Position, target.Position) <= m_WeaponRange);
        var hasOpenedFire = m_WeaponInRange;
        if (isInRange && !hasOpenedFire)
            OpenFire(target);
        else if (!isInRange && hasOpenedFire)
            CeaseFire();
    }

    void OpenFire(SceneObject target)
    {
        m_WeaponInRange = true;
        if (m_isTargetVehicleDestroy && !m_isDestructionStarted)
        {
            m_isDestructionStarted = true;
            Send("OnUnitVehicleDestroyAnimInit");   // the animation starts the weapon when the hands are ready
            return;
        }

        if (!m_isTargetVehicleDestroy && m_CharacterWeaponType == CharacterWeaponType.SoundObject)   // a lure to throw
        {
            m_isSoundObjectActive = true;
            Send("OnPlaySpecialAnim");
        }

        m_Weapon?.OnStartFiringTarget(target);
    }

    /// <summary>Stops firing. The next look at the target, a moment later, may start it again.</summary>
    void CeaseFire()
    {
        m_WeaponInRange = false;
        StopAIFiring();
    }

    [Message] void OnTargetLost()
    {
        m_WeaponTarget = null;
        CeaseFire();
        if (m_ReloadIdle <= -1)
            return;

        CancelCall(DelayedReloadCall);
        After(m_ReloadIdle, DelayedReloadCall);
    }

    void DelayedReload() => m_Weapon?.AttemptReload();

    [Message] public void OnDead()
    {
        m_WeaponTarget = null;
        StopAIFiring();
    }

    /// <summary>Cancels the shots that the path has ordered, as the unit has fallen.</summary>
    public void OnDeathLoseTarget()
    {
        CancelCall(FireAtTarget);
        m_Weapon?.OnDeathLoseTarget();
    }

    /// <summary>Finds the factor on the unit's damage, which depends on the mission's difficulty.</summary>
    public float GetDamageMultiplier(bool isAlly)
    {
        var mission = MissionManagerScript.Instance;
        return isAlly
            ? float.Lerp(damageMultAllyMin, damageMultAllyMax, Math.Clamp(mission?.AllyDamageMultiplier ?? 1, 0, 1))
            : float.Lerp(damageMultEnemyMin, damageMultEnemyMax, Math.Clamp(mission?.EnemyDamageMultiplier ?? 1, 0, 1));
    }
}
