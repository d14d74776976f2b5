namespace Kestrova;

/// <summary>How a shot ends.</summary>
public sealed partial class ProjectileScript
{
    const float MarkHeightAboveGround = 1.5f;
    const float MarkDepthBelowUnit = 0.7f;
    const float SurfaceSearchDistance = 25;

    /// <summary>Seconds of flight after which the shot explodes by itself; 0 for no such limit.</summary>
    public float m_ExplodeTime;

    /// <summary>What appears where the shot strikes.</summary>
    public Template[] m_ImpactPrefabList = [];

    /// <summary>What appears where the shot strikes stands upright, however the surface is tilted.</summary>
    public bool m_ImpactWorldUp;
    public SpecialImpactInfo[] m_SpecialImpactList = [];

    /// <summary>The explosion that hurts everything around the impact.</summary>
    public Template? m_ExplosionAOEPrefab;

    /// <summary>Looks of the explosion; the weapon's upgrades choose one.</summary>
    public Template[] m_ExplosionUpgradeFXPrefabList = [];

    /// <summary>The sound for each look.</summary>
    public Template[] m_SoundFXPrefabList = [];
    public int SelectedWeaponFXIndex;

    public Template? GroundImpactPrefab;

    /// <summary>The shot falls apart into <see cref="m_SkeetNumber"/> bomblets.</summary>
    public bool isClusterBomb;
    public Template? m_ClusterBombSkeetPrefab;
    public int m_SkeetNumber = 1;

    /// <summary>The shot is a bomblet of a cluster bomb.</summary>
    public bool isClusterBombSkeet;

    /// <summary>An earlier collision has set off the shot. Still false while the first one is handled.</summary>
    bool Collided;

    /// <summary>An <see cref="ActiveProtectionSystem"/> has stopped the shot, which then harms nobody.</summary>
    bool DestroyedByAPS;

    Template? ExplosionTemplate => m_ExplosionUpgradeFXPrefabList.ElementAtOrDefault(SelectedWeaponFXIndex);
    Template? SoundTemplate => m_SoundFXPrefabList.ElementAtOrDefault(SelectedWeaponFXIndex);

    /// <summary>Makes copies ahead, so that nothing has to be made when the shot strikes.</summary>
    void FillPool()
    {
        foreach (var template in m_ImpactPrefabList.Concat(m_SpawnPrefabList)
            .Concat(m_SpecialImpactList.SelectMany(special => special.m_ImpactPrefabList)).Append(ExplosionTemplate).Append(SoundTemplate)
            .Append(m_ExplosionAOEPrefab))
            PoolManagerScript.PrefillObjectsIntoPool(template, 1);

        PoolManagerScript.PrefillObjectsIntoPool(GroundImpactPrefab, 1, capSpawn: true);   // unless there is a copy already
        if (isClusterBomb)
            PoolManagerScript.PrefillObjectsIntoPool(m_ClusterBombSkeetPrefab, 10, capSpawn: true);
    }

    [Message] void OnCollisionEnter(Contact contact)
    {
        if (Collided)
            return;

        m_TargetPos = default;   // the shot explodes at the point of contact
        foreach (var nearby in Physics.Overlap(contact.Point, m_DirectHitRadius, enemyLayers))
            if (nearby.Object != contact.Other)
                nearby.Object.Send("OnTakeDamage", Owner);

        Detonate(contact.Other, contact.Point, contact.Normal);
        Collided = true;
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Tag == "APS")
            DestroyedByAPS |= Owner.Tag == "Missile";
        else if (contact.Other.Tag != "AITrigger" && Owner.ActiveInScene)
        {
            m_TargetPos = FindSurface();
            Detonate(contact.Other, Position, Position - contact.Other.Position);
        }
    }

    /// <summary>Finds the surface that the shot flies through, since contacts with triggers don't name a point; zero if there is none.</summary>
    Vector3 FindSurface()
    {
        var course = Vector3.Normalize(body.Velocity);
        var start = Position - course * SurfaceSearchDistance;
        return Physics.Raycast(start, course, out var hit, 2 * SurfaceSearchDistance, Layers.Mask("Default")) ? hit.Point : default;
    }

    /// <summary>Ends the shot harmlessly. If the camera followed it, the player is back in the drone.</summary>
    public void Intercept()
    {
        DestroyedByAPS = true;
        Explode();
    }

    /// <summary>Blows up a shot that something else has hit on its way.</summary>
    [Message] void OnTakeDamage(SceneObject causer)
    {
        m_TargetPos = default;
        Explode();
    }

    [Message] void OnDetonate()
    {
        m_TargetPos = Position;
        Explode();
    }

    void EndWithMission(MissionState end)
    {
        if (IsOnAndActive)
            Explode();
    }

    public void Explode() => Detonate(null, Position, Vector3.UnitY);

    void Detonate(SceneObject? victim, Vector3 position, Vector3 normal)
    {
        if (DestroyedByAPS)
        {
            Vanish();
            if (enableKillCamera)
                PlayerRudidControllerScript.DeactivateKillCamera(hasHit: false);

            return;
        }

        if (m_TargetPos != default)
            position = m_TargetPos;

        if (victim != null)
            Strike(victim, position, normal);

        SpawnImpactPrefabs(Owner, m_ImpactPrefabList, position, normal, m_ImpactWorldUp);
        var cause = Get<DamageCauseScript>();
        if (cause != null)
            SpawnSinglePrefab(Owner, m_ExplosionAOEPrefab, position, normal, m_ImpactWorldUp, cause.m_DamageMultiplier, WeaponPK);

        SpawnSinglePrefab(Owner, ExplosionTemplate, position, normal, m_ImpactWorldUp);
        SpawnSinglePrefab(Owner, SoundTemplate, position, normal, m_ImpactWorldUp);
        var bombletCount = isClusterBomb ? m_SkeetNumber : 0;
        for (var i = 0; i < bombletCount; i++)
            SpawnSinglePrefab(Owner, m_ClusterBombSkeetPrefab, position, normal, m_ImpactWorldUp, cause?.m_DamageMultiplier ?? 1);

        if (isICBM)
            foreach (var area in Scene.FindAllByTag("AITrigger"))
                PanicTrigger.Alarm(area);

        Vanish();
        if (enableKillCamera)
            PlayerRudidControllerScript.DeactivateKillCamera(hasHit: true);
    }

    void Strike(SceneObject victim, Vector3 position, Vector3 normal)
    {
        if (!Collided)   // still false during the first collision
            victim.Send("OnTakeDamage", Owner);

        if (victim.Get<FlightSimulation>() is null)
            MarkGround(GroundImpactPrefab, victim, position, normal, MarkHeightAboveGround, MarkDepthBelowUnit);

        SpawnImpactPrefabs(Owner, SpecialImpactInfo.GetTemplates(victim, m_SpecialImpactList), position, normal, m_ImpactWorldUp);
        if (victim.Name.Contains("Proj_SAM_Prefab"))
            MessageManagerScript.StopSpecificSound();   // nothing listens
    }

    void Vanish()
    {
        ReturnAttachments();
        Owner.Active = false;
    }

    /// <summary>Leaves a mark on the ground itself, or at the feet of an enemy.</summary>
    internal static void MarkGround(Template? mark, SceneObject victim, Vector3 position, Vector3 normal, float above, float below)
    {
        var isGround = victim.Layer == Layers.IndexOf("Ground");
        if (isGround || MissionManagerScript.IsEnemy(victim))
            PoolManagerScript.FindPooledObject(
                mark, position + new Vector3(0, isGround ? above : -below, 0), Turn.Towards(normal, Quaternion.Identity));
    }

    /// <summary>Makes effects that face away from the surface, or up when that would be into the ground.</summary>
    public static void SpawnImpactPrefabs(SceneObject spawner, Template[] impactList, Vector3 hitPos, Vector3 hitNormal,
        bool forceWorldUpNormal)
    {
        foreach (var template in impactList)
            SpawnSinglePrefab(spawner, template, hitPos, hitNormal, forceWorldUpNormal);
    }

    public static void SpawnSinglePrefab(SceneObject spawner, Template? impactPrefab, Vector3 hitPos, Vector3 hitNormal,
        bool forceWorldUpNormal, float ExplosionMultiplier = 1, WeaponType weaponPk = WeaponType.None)
    {
        if (forceWorldUpNormal || hitNormal.Y < 0 || hitNormal.LengthSquared() <= 0.1f)
            hitNormal = Vector3.UnitY;

        var turn = Turn.Towards(hitNormal, Quaternion.Identity);
        if (PoolManagerScript.FindPooledObject(impactPrefab, hitPos, turn) is not { } made)
            return;

        if (ExplosionMultiplier > 1)
            made.Get<DamageCauseScript>()?.SetMultiplier(ExplosionMultiplier);

        if (made.Get<RadiationZone>() is { } zone)
            Poison(zone, weaponPk);

        made.Send("OnSpawnedBy", spawner);
        made.Get<InstigatorScript>()?.SetInstigator(spawner);
    }

    static void Poison(RadiationZone zone, WeaponType weapon)
    {
        float Stat(WeaponStatType stat) => PersistentDataManager.GetWeaponStatValue($"{weapon}", stat);
        var damage = Stat(WeaponStatType.Damage);
        if (zone.Get<DamageCauseScript>() is { } cause)
            cause.m_DamageAmount = damage;

        // Poisonous weapons keep the seconds between two doses in the statistic for area damage.
        zone.SetDamage(new RadiationDamage(Stat(WeaponStatType.AreaOfEffect), damage, interval: Stat(WeaponStatType.AreaDamage)));
    }
}
