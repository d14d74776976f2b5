namespace Kestrova;

/// <summary>
/// A weapon of the drone or of a unit. Others hold its trigger and name a target; it decides when a shot leaves and where
/// it goes, and keeps its own clip, heat and scatter.
/// </summary>
public sealed partial class WeaponScript : Component
{
    /// <summary>The first of the player's weapons, which take their figures from upgrades.</summary>
    const WeaponType FirstPlayerWeapon = WeaponType.Countermeasures + 1;

    public WeaponType WeaponPK;
    public WeaponFireMode m_FireMode = WeaponFireMode.EFM_SemiAuto;
    public WeaponFireType m_FireType;

    public Template? m_FirePrefab;
    public FirePrefabOverrideInfo[] m_FirePrefabOverrideList = [];

    /// <summary>The weapon keeps one shot for itself, which it fires again and again.</summary>
    public bool m_CacheFired;

    /// <summary>Shots that are made ahead for the pool; 0 for as many as the clip holds.</summary>
    public int m_NumFirePrefabToPool = 10;

    public MuzzleInfo[] m_MuzzleInfoList = [];

    /// <summary>The weapon asks its owner to switch to another weapon after each shot.</summary>
    public bool switchWeaponAfterSingleFire;

    /// <summary>The clip is empty, and the weapon can't reload.</summary>
    public bool isWeaponExhausted { get; private set; }

    /// <summary>Factor on the damage of the drone's shots.</summary>
    public float bonusDamage = 1;

    /// <summary>The player's camera may follow the weapon's shots.</summary>
    public bool enableKillCamera { get; private set; }

    public event Action<SceneObject>? WeaponPrefireEventList;
    public event Action<SceneObject>? WeaponFiredEventList;
    public event Action<SceneObject>? WeaponStopFiringEventList;
    public event Action<SceneObject>? WeaponReadyEventList;

    /// <summary>The weapon begins to load a whole clip.</summary>
    public event Action<SceneObject>? WeaponReloadInitEventList;

    /// <summary>The weapon has loaded one more shot: see <see cref="m_ReloadOverTime"/>.</summary>
    public event Action<SceneObject>? WeaponReloadOverTimeReadyList;
    public event Action<SceneObject>? WeaponReloadedEventList;

    /// <summary>The clip is empty, and the weapon can reload.</summary>
    public event Action<SceneObject>? WeaponStartReloadEventList;

    /// <summary>The weapon has fired, and the pause before its next shot begins.</summary>
    public event Action<SceneObject>? WeaponWaitToFireEventList;
    public event Action<SceneObject>? WeaponOverheatEventList;

    WeaponGroup group;
    InstigatorScript? instigator;
    ProjectileScript? shotTemplate;
    SceneObject? reusedShot;
    bool isDead;

    bool IsOfDrone => Owner.Layer == (int)LayerType.Zuvez;

    protected override void OnCreated()
    {
        group = Get<TypeInfoScript>()?.m_WeaponGroup ?? WeaponGroup.None;
        instigator = Get<InstigatorScript>();
        if (WeaponPK >= FirstPlayerWeapon)
            ApplyUpgrades();

        shotTemplate = m_FirePrefab?.Peek<ProjectileScript>();
        enableKillCamera = shotTemplate?.enableKillCamera == true;
        var copies = m_NumFirePrefabToPool > 0 ? m_NumFirePrefabToPool : m_ClipSize;
        if (!m_CacheFired)
            PoolManagerScript.PrefillObjectsIntoPool(m_FirePrefab, copies, capSpawn: true);   // unless there are as many already

        foreach (var muzzle in m_MuzzleInfoList)
            muzzle.CreateEffects(WeaponPK);

        ListenForStatistics();
        Listen(MessageManagerScript.ToggleRudidDeathEventList, ToggleRudidDeath);
    }

    void ApplyUpgrades()
    {
        m_OverheatTime = Stat(WeaponStatType.Overheat);
        m_CooldownTime = Stat(WeaponStatType.CoolDown);
        m_RateOfFire = Stat(WeaponStatType.FireRate);
        m_MaxAccuracy = Stat(WeaponStatType.Accuracy);
        m_ClipSize = (int)MathF.Round(Stat(WeaponStatType.Capacity));
        m_ReloadTime = Stat(WeaponStatType.Reload) * m_ClipSize;
        if (PersistentDataManager.IsMatch)
            return;

        foreach (var upgrade in m_FirePrefabOverrideList)
            if (PersistentDataManager.GetWeaponStatUpgradeLevel($"{WeaponPK}", upgrade.StatType) == upgrade.LevelToOverride)
            {
                m_FirePrefab = upgrade.m_FirePrefabOverride;
                m_CacheFired = upgrade.isCachedFire;
            }
    }

    float Stat(WeaponStatType stat) => PersistentDataManager.GetWeaponStatValue($"{WeaponPK}", stat);

    protected override void OnStarted()
    {
        if (!m_CacheFired || m_FirePrefab is null)
            return;

        reusedShot = m_FirePrefab.New(parent: Owner);
        reusedShot.Get<InstigatorScript>()?.SetInstigator(Owner);
        if (IsOfDrone && reusedShot.Get<DamageCauseScript>() is { } cause)
            cause.m_DamageAmount *= bonusDamage;
    }

    protected override void OnEnabled()
    {
        m_WantsToFire = false;
        m_CanFire = true;
        m_CurrentMuzzleIndex = 0;
        m_CurrentClipAmmo = m_ClipSize;
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        IsReloading = false;
    }

    /// <summary>Nothing in the game uses this.</summary>
    public void SetDamageBonus(float bonus) => bonusDamage = bonus;

    /// <summary>Called when the drone falls, and when it comes back, with full clips.</summary>
    void ToggleRudidDeath()
    {
        isDead = !isDead;
        if (!isDead)
            Reloaded();
    }
}
