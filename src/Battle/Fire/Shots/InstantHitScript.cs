namespace Kestrova;

/// <summary>A shot that strikes at once: bullets, shells of the drone's cannon, and the sound that lures the infected.</summary>
public sealed partial class InstantHitScript : Component, IOrdinanceScript
{
    const float MaxRange = 2500;
    const float MarkHeightAboveGround = 0.35f;
    const float MarkDepthBelowUnit = 1.5f;

    static readonly uint victimLayers = Layers.Mask("TeamEnemy", "TeamZombie", "TeamAlly");
    static readonly uint alarmLayers = Layers.Mask("TriggerProj");

    /// <summary>Where a shot finds towers that wail when they are struck (<see cref="DistractTriggerScript"/>).</summary>
    static readonly uint lureTowerLayers = Layers.Mask("Water");

    /// <summary>The player's weapon whose upgrades the shot has; None for shots of units.</summary>
    public WeaponType WeaponPK;

    /// <summary>Metres around the impact within which everybody is hit.</summary>
    public float m_DamageRadius = 2.5f;

    public Template[] m_ImpactPrefabList = [];
    public SpecialImpactInfo[] m_SpecialImpactList = [];

    /// <summary>Looks of the impact; the weapon's upgrades choose one.</summary>
    public Template[] m_ExplosionUpgradeFXPrefabList = [];

    /// <summary>The sound for each look.</summary>
    public Template[] m_SoundFXPrefabList = [];
    public int SelectedWeaponFXIndex;
    public Template? GroundImpactPrefab;

    /// <summary>How strongly the shot's sound lures.</summary>
    float soundCananCurrentLevel;

    /// <summary>Seconds for which the shot's sound lures.</summary>
    float soundCannonDistractTime;

    Template? ExplosionTemplate => m_ExplosionUpgradeFXPrefabList.ElementAtOrDefault(SelectedWeaponFXIndex);
    Template? SoundTemplate => m_SoundFXPrefabList.ElementAtOrDefault(SelectedWeaponFXIndex);

    protected override void OnCreated()
    {
        MakeTracers();
        if (WeaponPK != WeaponType.None)
            ApplyUpgrades();

        foreach (var template in m_ImpactPrefabList.Append(ExplosionTemplate).Append(SoundTemplate))
            PoolManagerScript.PrefillObjectsIntoPool(template, 1);

        PoolManagerScript.PrefillObjectsIntoPool(GroundImpactPrefab, 10, capSpawn: true);   // unless there are ten copies already
    }

    void ApplyUpgrades()
    {
        if (Get<DamageCauseScript>() is { } cause)
            cause.m_DamageAmount = Stat(WeaponStatType.Damage);

        if (WeaponPK == WeaponType.Cannon_Sound)
        {
            m_DamageRadius = Stat(WeaponStatType.AreaOfEffect);
            soundCananCurrentLevel = Stat(WeaponStatType.Lure);
            soundCannonDistractTime = Stat(WeaponStatType.Energy);
        }

        SelectedWeaponFXIndex = ProjectileScript.GetExplosionIndex(WeaponPK, m_ExplosionUpgradeFXPrefabList);
    }

    float Stat(WeaponStatType stat) => PersistentDataManager.GetWeaponStatValue($"{WeaponPK}", stat);

    public void OnFired(WeaponScript weap)
    {
        ProjectileScript.SetShotLayer(Owner, weap);
        if (WeaponPK != WeaponType.Cannon_Sound || !TryLure())
            Shoot(ownSide: Layers.Mask(weap.Owner.Layer));

        if (!IsAnyTracerLit)
            Owner.Active = false;
    }

    /// <summary>Lures the infected with the sound of a shot, which hurts nobody. False when the shot strikes nothing. No weapon of the game does this.</summary>
    bool TryLure()
    {
        if (Physics.Raycast(Position, Owner.Forward, out var hit, MaxRange, lureTowerLayers)
            && hit.Object.GetBelow<DistractTriggerScript>() is { } tower)
            tower.AttemptDistract(Owner, m_DamageRadius, soundCannonDistractTime, soundCananCurrentLevel);
        else if (!Physics.Raycast(Position, Owner.Forward, out hit, MaxRange, Sight.Mask))
            return false;

        ShowImpact(hit);
        return true;
    }

    /// <summary>Strikes what is in the way. Units never hit their own side; the player can.</summary>
    void Shoot(uint ownSide)
    {
        if (Physics.Raycast(Position, Owner.Forward, out var alarm, MaxRange, alarmLayers))
            PanicTrigger.Alarm(alarm.Object);

        if (!Physics.Raycast(Position, Owner.Forward, out var hit, MaxRange, Sight.Mask & ~ownSide))
            return;

        if (hit.Object.Get<Siren>() != null)
            hit.Object.Send("OnTakeDamage", Owner);   // bullets wake sirens, but never damage other buildings

        SceneObject? victim = null;
        foreach (var nearby in Physics.Overlap(hit.Point, m_DamageRadius, victimLayers & ~ownSide))
        {
            if (Cover.Stops(nearby.Object, Position, out var cover))
            {
                hit = cover;   // the impact shows on the cover
                continue;
            }

            victim = nearby.Object;
            victim.Send("OnTakeDamage", Owner);
        }

        ShowImpact(hit);
        if (victim != null)
            ProjectileScript.SpawnImpactPrefabs(
                Owner, SpecialImpactInfo.GetTemplates(victim, m_SpecialImpactList), hit.Point, hit.Normal, forceWorldUpNormal: false);

        if (hit.Object.Get<FlightSimulation>() is null)
            ProjectileScript.MarkGround(GroundImpactPrefab, hit.Object, hit.Point, hit.Normal, MarkHeightAboveGround, MarkDepthBelowUnit);

        LightTracer(hit.Point);
    }

    void ShowImpact(in Hit hit)
    {
        ProjectileScript.SpawnImpactPrefabs(Owner, m_ImpactPrefabList, hit.Point, hit.Normal, forceWorldUpNormal: false);
        ProjectileScript.SpawnSinglePrefab(Owner, ExplosionTemplate, hit.Point, hit.Normal, forceWorldUpNormal: false);
        ProjectileScript.SpawnSinglePrefab(Owner, SoundTemplate, hit.Point, hit.Normal, forceWorldUpNormal: false);
    }
}
