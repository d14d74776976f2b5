namespace Kestrova;

/// Decides when a shot leaves, and where it goes.
public sealed partial class WeaponScript : Component
{
    public WeaponType WeaponPK;
    public WeaponFireMode m_FireMode = WeaponFireMode.EFM_SemiAuto;
    public WeaponFireType m_FireType;
    public Template? m_FirePrefab;
    public int m_NumFirePrefabToPool = 10;
    public MuzzleInfo[] m_MuzzleInfoList = [];

    /// Seconds: before a shot, between two shots, between those of a burst, and for a full clip.
    public float m_PrefireTime, m_RateOfFire = 5, m_BurstRate, m_ReloadTime = 5;
    public int m_BurstAmount, m_ClipSize, m_CurrentClipAmmo;
    public bool m_CanReload = true;

    /// 0 is exact, 1 goes anywhere.
    public float m_RandomSpread;

    public SceneObject? m_Target { get => field.Live(); set; }
    public Vector3 m_TargetPos;

    public event Action<SceneObject>? WeaponPrefireEventList, WeaponFiredEventList, WeaponReadyEventList,
        WeaponReloadInitEventList, WeaponReloadedEventList;

    bool wantsToFire;
    int burstCount, muzzle;

    bool HasShot => m_ClipSize < 1 || m_CurrentClipAmmo > 0;
    bool IsBusy => IsPending(nameof(FireWeapon)) || IsPending(nameof(WaitToFire)) || IsPending(nameof(Reloaded));

    protected override void OnCreated()
    {
        PoolManagerScript.PrefillObjectsIntoPool(m_FirePrefab, m_NumFirePrefabToPool, true);
        foreach (var info in m_MuzzleInfoList)
            info.m_MuzzleFlashRef = info.m_MuzzleFlashPrefab?.New(parent: info.m_MuzzleRef);
    }

    protected override void OnEnabled() => (m_CurrentClipAmmo, burstCount) = (m_ClipSize, 0);
    protected override void OnDisabled() => CancelCalls();

    public void OnStartFiringTarget(SceneObject target)
    {
        (m_Target, m_TargetPos, wantsToFire) = (target, default, true);
        if (IsBusy || !HasShot)
            return;
        After(m_PrefireTime, nameof(FireWeapon));
        WeaponPrefireEventList?.Invoke(Owner);
    }

    public void OnStopFiring()
    {
        wantsToFire = false;
        if (burstCount == 0)
            CancelCall(nameof(FireWeapon));
    }

    public void OnDeathLoseTarget() { }

    public void AttemptReload()
    {
        if (m_CurrentClipAmmo == m_ClipSize || IsPending(nameof(Reloaded)))
            return;
        WeaponReloadInitEventList?.Invoke(Owner);
        After(m_ReloadTime, nameof(Reloaded));
    }

    void Reloaded()
    {
        m_CurrentClipAmmo = m_ClipSize;
        WeaponReloadedEventList?.Invoke(Owner);
    }

    void WaitToFire()
    {
        burstCount = 0;
        WeaponReadyEventList?.Invoke(Owner);
    }

    public void PathNodeFireWeapon(SceneObject target)
    {
        m_Target = target;
        Shoot(target);
    }

    void FireWeapon()
    {
        if (m_Target is not { ActiveInScene: true } target)
        {
            burstCount = 0;
            return;
        }
        Shoot(target);
        m_CurrentClipAmmo = Math.Max(0, m_CurrentClipAmmo - 1);
        if (!HasShot)
        {
            burstCount = 0;
            if (m_CanReload)
                AttemptReload();
        }
        else if (++burstCount < m_BurstAmount)
            After(m_BurstRate, nameof(FireWeapon));
        else
            After(m_RateOfFire, nameof(WaitToFire));
    }

    void Shoot(SceneObject target)
    {
        if (m_FireType == WeaponFireType.EFT_Melee)
            target.Send("OnTakeDamage", Owner);
        else
            Launch(target);
        WeaponFiredEventList?.Invoke(Owner);
    }

    void Launch(SceneObject target)
    {
        var info = muzzle < m_MuzzleInfoList.Length ? m_MuzzleInfoList[muzzle] : null;
        info?.m_MuzzleFlashRef?.Get<Effect>()?.Play();
        var from = info?.m_MuzzleRef ?? Owner;
        muzzle = m_MuzzleInfoList.Length == 0 ? 0 : (muzzle + 1) % m_MuzzleInfoList.Length;
        m_TargetPos = Sight.MiddleOf(target);
        var way = m_TargetPos - from.Position;
        var rotation = Turn.Towards(way + Stray() * way.Length() * m_RandomSpread, from.Rotation);
        var shot = PoolManagerScript.FindPooledObject(m_FirePrefab, from.Position, rotation);
        shot?.Get<InstigatorScript>()?.SetInstigator(Owner);
        shot?.Get<IOrdinanceScript>()?.OnFired(this);
    }

    static Vector3 Stray()
    {
        var chance = Game.Current.Random;
        return new(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f);
    }
}
