namespace Kestrova.World;

/// <summary>Puts units together: what people and vehicles have in common.</summary>
static class Units
{
    /// <summary>Units look for targets a little beyond where they can hit them.</summary>
    const float SightMargin = 15;

    /// <summary>Factor on the speed of infected whom noise has driven wild.</summary>
    const float FrenzySpeedFactor = 1.3f;

    /// <summary>Percentage of the infected who run as soon as it is loud, where the player's noise is measured. Until then all of them walk.</summary>
    const int LoudRunnerPercentage = 50;

    /// <summary>A unit acts on its allies' cries once it has heard this many within a few seconds.</summary>
    const int MinCryCount = 2;

    /// <summary>The share of its range at which a unit that follows a target halts.</summary>
    const float HaltRangeShare = 0.75f;

    /// <summary>The share of its range beyond which a unit follows its target again.</summary>
    const float FollowRangeShare = 0.9f;

    /// <summary>Metres from where the player sends soldiers at which they begin to fight again.</summary>
    const float ArrivalRadius = 6;

    /// <summary>Degrees a second. Boats turn more slowly than cars.</summary>
    const float BoatTurnSpeed = 50;

    /// <summary>Metres a second squared.</summary>
    const float BoatAcceleration = 3;

    // The layers that each side fights.
    static readonly uint enemyTargets = Layers.Mask("TeamAlly", "TeamZombie", "TeamRudid", "Building");
    static readonly uint allyTargets = Layers.Mask("TeamEnemy", "TeamZombie");
    static readonly uint infectedTargets = Layers.Mask("TeamAlly", "TeamEnemy");

    /// <summary>Units at which our soldiers don't shoot: bloaters would burst beside them, and bunkers withstand them.</summary>
    static readonly UnitType[] leftToPlayer = [UnitType.Zombie_Boomshiner, UnitType.Bunker];

    public static void Build(SceneObject unit, UnitRecord data)
    {
        if (unit.Get<FlightSimulation>() is null)
            unit.AddModel(data.Look ?? unit.Name);

        unit.Layer = Layers.IndexOf(data.Side);
        unit.Add<TypeInfoScript>(type =>
            {
                type.m_UnitType = data.Type;
                type.m_UniqueUnitType = data.Kind ?? Enum.Parse<UniqueUnitType>($"{data.Type}");
            });
        unit.Add<HealthScript>(health => health.m_HealthMax = data.Health);
        if (data.Side == "Bystander")
            unit.Add<Bystander>();
        else
            unit.Add<UIUnitScript>(mark => mark.m_IdentMarkerOffset.Y = (data.Size?[1] ?? 1.9f) + 1.1f);

        unit.Add<LockedByWeaponScript>();
        unit.Add<TrackedByProjScript>();
        if (data.Weapon is { } weapon)
            AddWeapon(unit, weapon, UnitData.Weapon(weapon));

        if (data.Size is null && unit.Get<AITargetSelectionScript>() is { } eyes)   // only people have no size
        {
            eyes.m_AlertAlliesMax = Math.Max(eyes.m_AlertAlliesMax, MinCryCount);
            if (eyes.m_TargetTagList is not [Player.Tag])   // or riflemen would hear of the drone, which is out of their reach, and stand still
                eyes.m_AlertAlliesRadius = data.Cry;
        }

        if (data.Type == UnitType.Heli)
            unit.Add<AssaultFlight>(flight => flight.Clip = Clips.JumpOut);
        else if (data.CanMove)
            AddMovement(unit, data);
    }

    static void AddMovement(SceneObject unit, UnitRecord data)
    {
        var (width, length) = data.Size is [var w, _, var l] ? (w, l) : (1, 1);
        unit.Add<NavAgent>(agent =>
        {
            agent.Speed = data.Walk;
            agent.Radius = width / 2;
            agent.Length = length;
            if (data.Floats)
            {
                agent.Areas = Navigation.SeaAreaMask;
                agent.TurnSpeed = BoatTurnSpeed;
                agent.Acceleration = BoatAcceleration;
            }
        });
        unit.Add<AgentPathFollowScript>(follow =>
        {
            follow.m_SpeedTarget = data.Run;
            follow.m_SpeedPanic = data.Run;
            follow.m_speedFrenzy = data.Run * FrenzySpeedFactor;
            follow.m_FullSpeedAtTargetPercentage_GreenMode = 0;   // where noise is measured, none run until it is loud
            follow.m_FullSpeedAtTargetPercentage_YellowMode = LoudRunnerPercentage;
        });
        unit.Add<AgentTankPhysicsMoveScript>(move =>
        {
            move.m_MovementOnTargetAcquired = data.Fight
                ?? (data.Size is null ? AIMovementOnTargetAcquired.Follow : AIMovementOnTargetAcquired.ForceMove);
            move.m_PathAheadDist = 1 + length / 2;
            if (data.Weapon is not { } weapon || UnitData.Weapon(weapon) is { IsMelee: true })
                return;

            var range = UnitData.Weapon(weapon).Range;
            move.m_TargetFollowDistance = range * HaltRangeShare;
            move.m_MinFollowDistance = range * FollowRangeShare;
        });
        unit.Add<MockRigidBodyScript>();
    }

    static void AddWeapon(SceneObject unit, string name, UnitWeaponRecord data)
    {
        var muzzle = unit.FindDeep("Muzzle") ?? (data.IsMelee ? null : unit.Child("Muzzle", SlitOf(unit)));
        var weapon = unit.Child("Weapon", build: o =>
        {
            o.Layer = data.Layer is { } layer ? Layers.IndexOf(layer) : 0;   // on layer 0, the weapon takes the side of its unit, also when that changes
            o.Add<InstigatorScript>(i => i.m_InstigatorRef = unit);
            if (data.IsMelee)
                o.Add<DamageCauseScript>(cause => cause.m_DamageAmount = data.Damage);

            o.Add<WeaponScript>(w => ConfigureWeapon(w, name, data, muzzle));
        });
        unit.Add<AIWeaponControllerScript>(c =>
            {
                c.m_WeaponRef = weapon;
                c.m_MuzzleRef = muzzle;
                c.m_Range = data.Range;
                c.m_ReloadIdle = data.Reload;   // reloads after so long without a target
            });
        unit.Add<AITargetSelectionScript>(t =>
        {
            t.m_Range = data.Sight ?? data.Range + SightMargin;
            t.muzzleRef = muzzle;
            t.m_TargetTagList = data.At;
            t.m_RequireLOS = !data.Climbs;   // shots that climb come down on the target from above
            if (data.Climbs || data.At is [Player.Tag])   // units that fire at far houses, or at the player alone, heed no cries
                t.m_AlertAlliesMax = int.MaxValue;

            t.m_TargetLayer = (LayerType)unit.Layer switch
            {
                LayerType.Ally => allyTargets,
                LayerType.Zombie => infectedTargets,
                _ => enemyTargets,
            };
            if (unit.Layer == (int)LayerType.Ally)
            {
                t.m_WaypointOverrideRange = ArrivalRadius;
                t.IgnoredTypes = leftToPlayer;
            }

            // Everybody begins at another moment, so that not all look round in the same frame.
            t.m_InitialTargetUpdateDelay = 0.5f + Game.Current.Random.NextSingle();
        });
    }

    /// <summary>The point where shots leave a unit that fires out of a slit.</summary>
    static Vector3 SlitOf(SceneObject unit) =>
        unit.Get<BoxCollider>() is { } box ? new(0, box.Size.Y * 0.6f, box.Size.Z / 2 + 0.2f) : new(0, 1.4f, 1);

    static void ConfigureWeapon(WeaponScript weapon, string name, UnitWeaponRecord data, SceneObject? muzzle)
    {
        weapon.m_PrefireTime = data.Aim;
        weapon.m_RateOfFire = data.Pause;
        weapon.m_RandomSpread = data.Spread;
        weapon.m_BurstAmount = data.Burst;
        weapon.m_BurstRate = data.BurstPause;   // seconds between the shots of a burst
        weapon.m_ClipSize = data.Clip;
        weapon.m_ReloadTime = data.Reload;
        weapon.m_AutoAimToTarget = !data.Climbs;
        weapon.m_MuzzleInfoList =
        [
            new()
            {
                m_MuzzleRef = muzzle ?? weapon.Owner, m_MuzzleAudioPrefab = SoundTemplates.FindUnitWeaponSound(data.Sound),
                m_MuzzleFlashPrefab = muzzle is null ? null : EffectTemplates.MuzzleFlash,
            },
        ];
        if (data.IsMelee)
            weapon.m_FireType = WeaponFireType.EFT_Melee;
        else
            weapon.m_FirePrefab = ShotTemplates.Find(name);
    }
}
