namespace Kestrova;

/// A shot that strikes at once: bullets, shells of the drone's cannon, and the sound that lures the infected.
public sealed partial class InstantHitScript : Component, IOrdinanceScript
{
    const float Reach = 2500, AboveGround = 0.35f, BelowUnit = 1.5f;

    static readonly uint victims = Layers.Mask("TeamEnemy", "TeamZombie", "TeamAlly"), alarms = Layers.Mask("TriggerProj"),
        water = Layers.Mask("Water");

    /// The player's weapon whose upgrades the shot has; None for shots of units.
    public WeaponType WeaponPK;

    /// Metres around the impact within which everybody is hit.
    public float m_DamageRadius = 2.5f;

    public Template[] m_ImpactPrefabList = [];
    public SpecialImpactInfo[] m_SpecialImpactList = [];

    /// Looks and sounds of the impact, of which the weapon's upgrades choose.
    public Template[] m_ExplosionUpgradeFXPrefabList = [], m_SoundFXPrefabList = [];
    public int SelectedWeaponFXIndex;
    public Template? GroundImpactPrefab;

    /// How strongly, and for how many seconds, its sound lures.
    float soundCananCurrentLevel, soundCannonDistractTime;

    Template? Look => m_ExplosionUpgradeFXPrefabList.ElementAtOrDefault(SelectedWeaponFXIndex);
    Template? Noise => m_SoundFXPrefabList.ElementAtOrDefault(SelectedWeaponFXIndex);

    protected override void OnCreated()
    {
        MakeTracers();
        if (WeaponPK != WeaponType.None)
            TakeUpgrades();
        foreach (var template in m_ImpactPrefabList.Append(Look).Append(Noise))
            PoolManagerScript.PrefillObjectsIntoPool(template, 1);
        PoolManagerScript.PrefillObjectsIntoPool(GroundImpactPrefab, 10, true);
    }

    void TakeUpgrades()
    {
        if (Get<DamageCauseScript>() is { } cause)
            cause.m_DamageAmount = Stat(WeaponStatType.Damage);
        if (WeaponPK == WeaponType.Cannon_Sound)
            (m_DamageRadius, soundCananCurrentLevel, soundCannonDistractTime) =
                (Stat(WeaponStatType.AreaOfEffect), Stat(WeaponStatType.Lure), Stat(WeaponStatType.Energy));
        SelectedWeaponFXIndex = ProjectileScript.LookOf(WeaponPK, m_ExplosionUpgradeFXPrefabList);
    }

    float Stat(WeaponStatType stat) => PersistentDataManager.GetWeaponStatValue($"{WeaponPK}", stat);

    public void OnFired(WeaponScript weap)
    {
        ProjectileScript.TakeSide(Owner, weap);
        if (WeaponPK != WeaponType.Cannon_Sound || !Lure())
            Shoot(ownSide: Layers.Mask(weap.Owner.Layer));
        if (!IsAnyTracerLit)
            Owner.Active = false;
    }

    /// Lures the infected with sound, which never hurts. True when it struck something.
    bool Lure()
    {
        var isWater = Physics.Ray(Position, Owner.Forward, out var hit, Reach, water)
            && hit.Object.GetBelow<DistractTriggerScript>() != null;
        if (isWater)
            hit.Object.GetBelow<DistractTriggerScript>()!
                .AttemptDistract(Owner, m_DamageRadius, soundCannonDistractTime, soundCananCurrentLevel);
        else if (!Physics.Ray(Position, Owner.Forward, out hit, Reach, Sight.Mask))
            return false;
        ShowImpact(hit);
        return true;
    }

    /// Strikes what is in the way. Units never hit their own side; the player can.
    void Shoot(uint ownSide)
    {
        if (Physics.Ray(Position, Owner.Forward, out var alarm, Reach, alarms))
            PanicTrigger.Alarm(alarm.Object);
        if (!Physics.Ray(Position, Owner.Forward, out var hit, Reach, Sight.Mask & ~ownSide))
            return;
        if (hit.Object.Get<Siren>() != null)
            hit.Object.Send("OnTakeDamage", Owner);   // a bullet wakes a siren, and does houses no harm
        SceneObject? victim = null;
        foreach (var near in Physics.Overlap(hit.Point, m_DamageRadius, victims & ~ownSide))
        {
            if (Cover.Stops(near.Object, Position, out var cover))
            {
                hit = cover;
                continue;
            }
            victim = near.Object;
            victim.Send("OnTakeDamage", Owner);
        }
        ShowImpact(hit);
        if (victim != null)
            ProjectileScript.SpawnImpactPrefabs(
                Owner, SpecialImpactInfo.For(victim, m_SpecialImpactList), hit.Point, hit.Normal, false);
        if (hit.Object.Get<FlightSimulation>() is null)
            ProjectileScript.MarkGround(GroundImpactPrefab, hit.Object, hit.Point, hit.Normal, AboveGround, BelowUnit);
        LightTracer(hit.Point);
    }

    void ShowImpact(in Hit hit)
    {
        ProjectileScript.SpawnImpactPrefabs(Owner, m_ImpactPrefabList, hit.Point, hit.Normal, false);
        ProjectileScript.SpawnSinglePrefab(Owner, Look, hit.Point, hit.Normal, false);
        ProjectileScript.SpawnSinglePrefab(Owner, Noise, hit.Point, hit.Normal, false);
    }
}
