namespace Kestrova.World;

/// <summary>Support fire: the guns and bombers that missions call, and the player's air strike and orbital cannon, one for each gift.</summary>
[InitializedAtStart]
static class SpecialWeapons
{
    const float FlightHeight = 30;
    const float ApproachDistance = 80;
    const float Speed = 72;

    static readonly Template airBlast = new("Explosions/Explosion_Huge_AirStrike_Prefab", o =>
    {
        AddBlastDamage(o, damage: 500, radius: 16, shake: 2);
        o.Add<Explosion>(e => { e.Size = 3.2f; e.Seed = Game.Current.Random.Next(); });
        o.AddExplosionSound(3.2f);
        o.Add<GroundMark>(mark => mark.Radius = 7);
    });

    static readonly Template airBomb = new("Shots/AirStrikeBomb", o =>
        AddFallingProjectile(o, airBlast, speed: 25).Owner.Add<Model>(m =>
        {
            m.Mesh = UnitMeshes.FallingBomb;
            m.Moves = true;
            m.Size = 1.4f;
        }));

    static readonly Template shellExplosion = new("Explosions/Explosion_Shell", o =>
    {
        AddBlastDamage(o, damage: 500, radius: 9, shake: 0.6f);
        o.Add<Explosion>(e => { e.Size = 1.8f; e.Seed = Game.Current.Random.Next(); });
        o.AddExplosionSound(1.8f, isCausedByPlayer: false);
        o.Add<GroundMark>(mark => mark.Radius = 3.5f);
    });

    /// <summary>Guns for missions, which fire on a message.</summary>
    static readonly Template guns = new("Things/Guns", o => o.Add<Barrage>(barrage => barrage.ShellExplosion = shellExplosion));

    /// <summary>Bombers for missions, which come on a message.</summary>
    static readonly Template bombers = new("Things/Bombers", o => o.Add<Bombers>(flight =>
    {
        flight.BombExplosion = airBlast;
        flight.Noise = SoundTemplates.FindOneShot("jet_pass");
        flight.Planes = [.. Enumerable.Range(0, 3).Select(i => o.Child($"Plane{i}", build: plane =>
        {
            plane.Active = false;
            plane.AddModel("StrikePlane");
        }))];
    }));

    static readonly Template bombingRun = new("Shots/AirStrike", o =>
    {
        o.Add<InstigatorScript>();
        var plane = o.Child("Plane", build: p => p.AddModel("StrikePlane"));
        o.Add<AirStrikeWeapon>(strike =>
        {
            strike.airplane = plane;
            strike.bombToDrop = airBomb;
            strike.speed = Speed;
            strike.lifeTime = 2 * ApproachDistance / Speed;
            strike.bombsToDrop = 8;
        });
    });

    static readonly Template beamBlast = new("Explosions/Explosion_SOLCannon_Prefab", o =>
    {
        AddBlastDamage(o, damage: 2500, radius: 55, shake: 4);
        o.Add<SkyBeam>(beam => { beam.PrewarmSeconds = 0.7f; beam.Seed = Game.Current.Random.Next(); });
        o.AddExplosionSound(size: 16);
        o.Add<GroundMark>(mark => mark.Radius = 16);
    });

    static readonly Template beam = new("Shots/SOLCannon", o => AddFallingProjectile(o, beamBlast, speed: 320).isICBM = true);   // truck drivers panic when it strikes

    static readonly Template airStrike = Weapon(WeaponType.Bomb_AirStrike, bombingRun, fromAbove: false);
    static readonly Template skyCannon = Weapon(WeaponType.Bomb_SOLCannon, beam, fromAbove: true, SoundTemplates.FindWeaponSound("solar_cannon"));

    /// <summary>Adds a blast that grows in steps. The centre is hit in each step, and so takes the whole damage.</summary>
    static void AddBlastDamage(SceneObject o, float damage, float radius, float shake)
    {
        const int StepCount = 4;
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>(cause =>
            { cause.m_DamageType = DamageType.DT_ExplosiveSplash; cause.m_DamageAmount = damage / StepCount; });
        o.Add<ExplosionScript>(blast =>
        {
            blast.m_ExplosionRadius = radius;
            blast.m_ExpandSteps = StepCount;
            blast.m_ShakeCamera = true;
            blast.m_CameraShakeMagnitude = shake;
        });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 10; life.m_Pooled = true; });
    }

    static ProjectileScript AddFallingProjectile(SceneObject o, Template blast, float speed)
    {
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 200);
        o.Add<SphereCollider>(ball => ball.Radius = 0.4f);
        o.Add<Body>(body => body.FreezesRotation = true);
        return o.Add<ProjectileScript>(flight =>
        {
            flight.m_InitialSpeed = speed;
            flight.m_Accelleration = 0;
            flight.m_ExplosionAOEPrefab = blast;
            flight.m_RotationFollowsVelocity = true;
            flight.m_ImpactWorldUp = true;
        });
    }

    static Template Weapon(WeaponType type, Template shot, bool fromAbove, Template? sound = null) => new($"Weapons/PlayerWeapon_{type}", weapon =>
    {
        weapon.Layer = (int)LayerType.Zuvez;
        weapon.Add<InstigatorScript>();
        weapon.Add<TypeInfoScript>(info => { info.m_WeaponType = type; info.m_WeaponGroup = WeaponGroup.Bomb; });
        var muzzle = weapon.Child("Muzzle");
        weapon.Add<WeaponScript>(w =>
        {
            w.WeaponPK = type;
            w.m_FirePrefab = shot;
            w.m_NumFirePrefabToPool = 1;
            w.m_RateOfFire = 2;
            w.m_TraceCameraForTargetPos = fromAbove;
            w.useCameraRayCastForPosition = fromAbove;
            w.m_MuzzleInfoList = [new() { m_MuzzleRef = muzzle, m_MuzzleAudioPrefab = sound }];
        });
    });

    /// <summary>Adds both special weapons to the point that the player aims at. The bomber crosses the picture from left to right.</summary>
    public static void AddTo(SceneObject aim)
    {
        Add(GiftType.AirStrike, 0, airStrike, new(ApproachDistance, FlightHeight, 0));
        Add(GiftType.SOLCannon, 1, skyCannon, default);

        void Add(GiftType gift, int button, Template weapon, Vector3 from) => aim.Child($"{gift}", from, o =>
            o.Add<SpecialWeaponController>(special =>
            {
                special.specialWeaponPk = $"{gift}";
                special.weaponID = button;
                special.weaponTemplate = weapon;
                special.target = gift == GiftType.AirStrike ? aim : null;
            }));
    }
}
