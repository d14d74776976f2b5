namespace Kestrova.World;

/// The drone's flares: each goes to meet a missile.
[Templates]
static class Flares
{
    static readonly Template burst = new("Explosions/FlareBurst", o =>
    {
        o.Add<Explosion>(e => (e.Size, e.Seed) = (1.6f, Game.Current.Random.Next()));
        o.Add<LifeSpanScript>(life => (life.m_LifeSpan, life.m_Pooled) = (6, true));
    });

    static readonly Template flare = new("Shots/Flare", shot =>
    {
        shot.Add<InstigatorScript>();
        shot.Add<DamageCauseScript>(cause => cause.m_DamageType = DamageType.DT_None);
        shot.Add<SphereCollider>(ball => ball.Radius = 1.5f);
        shot.Add<Body>(body => (body.UsesGravity, body.FreezesRotation) = (false, true));
        shot.Add<Flare>(light => (light.Size, light.Seed) = (.8f, Game.Current.Random.Next()));
        shot.Add<ProjectileScript>(flight =>
        {
            (flight.WeaponPK, flight.m_ImpactPrefabList) = (WeaponType.Countermeasures, [burst]);
            (flight.m_InitialSpeed, flight.m_MaxSpeed, flight.m_Accelleration) = (120, 320, 6);
            (flight.m_Homing, flight.m_HomingRate, flight.m_HomingStartTime) = (true, 12, .4f);
            (flight.m_NeverMiss, flight.m_ExplodeTime) = (true, 5);
        });
    });

    public static readonly Template Weapon = new("Weapons/PlayerWeapon_Countermeasures", weapon =>
    {
        weapon.Layer = Layers.Number("Counter");
        weapon.Add<InstigatorScript>();
        weapon.Add<TypeInfoScript>(info =>
            (info.m_WeaponType, info.m_WeaponGroup) = (WeaponType.Countermeasures, WeaponGroup.Countermeasure));
        weapon.Add<PlayerReserveFlareScript>();
        var muzzle = weapon.Child("Muzzle");
        weapon.Add<WeaponScript>(w =>
        {
            (w.WeaponPK, w.m_FirePrefab, w.m_NumFirePrefabToPool) = (WeaponType.Countermeasures, flare, 4);
            (w.m_FireMode, w.m_RateOfFire, w.m_ReloadOverTime, w.m_ClipSize) = (WeaponFireMode.EFM_Single, .3f, true, 1);
            w.m_MuzzleInfoList = [new() { m_MuzzleRef = muzzle, m_MuzzleAudioPrefab = SoundTemplates.Weapon("flares") }];
        });
    });
}
