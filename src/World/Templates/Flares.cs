namespace Kestrova.World;

/// <summary>The drone's flares: each goes to meet a missile.</summary>
[InitializedAtStart]
static class Flares
{
    static readonly Template burst = new("Explosions/FlareBurst", o =>
    {
        o.Add<Explosion>(e => { e.Size = 1.6f; e.Seed = Game.Current.Random.Next(); });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 6; life.m_Pooled = true; });
    });

    static readonly Template flare = new("Shots/Flare", shot =>
    {
        shot.Add<InstigatorScript>();
        shot.Add<DamageCauseScript>(cause => cause.m_DamageType = DamageType.DT_None);
        shot.Add<SphereCollider>(ball => ball.Radius = 1.5f);
        shot.Add<Body>(body => { body.UsesGravity = false; body.FreezesRotation = true; });
        shot.Add<Flare>(light => { light.Size = 0.8f; light.Seed = Game.Current.Random.Next(); });
        shot.Add<ProjectileScript>(flight =>
        {
            flight.WeaponPK = WeaponType.Countermeasures;
            flight.m_ImpactPrefabList = [burst];
            flight.m_InitialSpeed = 120;
            flight.m_MaxSpeed = 320;
            flight.m_Accelleration = 6;
            flight.m_Homing = true;
            flight.m_HomingRate = 12;
            flight.m_HomingStartTime = 0.4f;
            flight.m_NeverMiss = true;
            flight.m_ExplodeTime = 5;
        });
    });

    public static readonly Template Weapon = new("Weapons/PlayerWeapon_Countermeasures", weapon =>
    {
        weapon.Layer = Layers.IndexOf("Counter");
        weapon.Add<InstigatorScript>();
        weapon.Add<TypeInfoScript>(info =>
            { info.m_WeaponType = WeaponType.Countermeasures; info.m_WeaponGroup = WeaponGroup.Countermeasure; });
        weapon.Add<PlayerReserveFlareScript>();
        var muzzle = weapon.Child("Muzzle");
        weapon.Add<WeaponScript>(w =>
        {
            w.WeaponPK = WeaponType.Countermeasures;
            w.m_FirePrefab = flare;
            w.m_NumFirePrefabToPool = 4;
            w.m_FireMode = WeaponFireMode.EFM_Single;
            w.m_RateOfFire = 0.3f;   // seconds between two shots
            w.m_ReloadOverTime = true;
            w.m_ClipSize = 1;
            w.m_MuzzleInfoList = [new() { m_MuzzleRef = muzzle, m_MuzzleAudioPrefab = SoundTemplates.FindWeaponSound("flares") }];
        });
    });
}
