namespace Kestrova.World;

/// <summary>Cars, tanks, guns, boats and aircraft.</summary>
static class Vehicles
{
    /// <summary>Metres within which a shot makes a driver leave the convoy.</summary>
    const float HearingRadius = 9;

    /// <summary>The share of its height that a wreck has left.</summary>
    const float WreckHeightShare = 0.7f;

    /// <summary>Metres. People step out of lower vehicles, and jump down from higher ones.</summary>
    const float MaxCarHeight = 1.7f;

    public static void Build(SceneObject unit, UnitRecord data)
    {
        unit.Tag = "Vehicle";
        var size = data.Size is [var width, var height, var length] ? new Vector3(width, height, length) : new(3);
        unit.Add<BoxCollider>(box =>
        {
            box.Size = size;
            box.Centre = new(0, size.Y / 2, 0);
            box.IsWall = !data.CanMove;
        });
        if (data.Type == UnitType.Heli)
            AddFlight(unit, size.Y, data.Look ?? unit.Name);

        Units.Build(unit, data);
        unit.Get<HealthScript>()!.bonusDamageWeakness = data.Weakness ?? BonusDamageType.DT_Medium;
        if (unit.Find("Turret") is { } turret)
            unit.Add<AITurretControl>(t =>
                {
                    t.m_TurretRoot = turret;
                    t.m_MainGunRoot = turret.Find("Gun");
                    t.m_TurretRotationSpeedDegreesPerSec = 60;
                });

        AddDamageEffects(unit);
        AddDriving(unit, data, size);
        AddPassengers(unit, data, size.Y);
        AddSpecialities(unit, data);
    }

    /// <summary>Adds what is seen and heard of hits, and the wreck.</summary>
    static void AddDamageEffects(SceneObject unit)
    {
        unit.Add<DamageEffectsScript>(damage =>
        {
            damage.m_DamageEffectList =
            [
                new() { m_ActivateDamagePct = 0.5f, m_ParticleSystemPrefab = EffectTemplates.EngineSmoke },
                new() { m_ActivateDamagePct = 0.25f, m_ParticleSystemPrefab = EffectTemplates.EngineFire },
            ];
            if (Resources.Template($"Wrecks/{unit.Name}Wreck") is { } wreck)
                damage.m_DeathPrefabList = [wreck];
        });
        unit.Add<DamageAudioScript>(hits => hits.bulletDamagePrefab = SoundTemplates.Ricochet);
    }

    /// <summary>Adds the engine's sound, dust or a wake, headlights, and the plough of our vehicles.</summary>
    static void AddDriving(SceneObject unit, UnitRecord data, Vector3 size)
    {
        if (data.Engine is { } engine)
            unit.Child("Engine", build: o => o.AddLoopingSound(engine, data.Revs));

        if (data.Trail is { } trail)
            unit.Add<MovementEffectsScript>(dust =>
            {
                dust.m_DustEffect = Resources.Template($"Effects/{trail}");
                dust.m_DustEffectSocketRef = unit;
            });

        if (data is { CanMove: true, Trail: "Dust" })
            unit.Add<Headlights>(lamps => lamps.Size = size);

        if (data is { CanMove: true, Side: "TeamAlly" })
            unit.Add<Plough>();
    }

    static void AddPassengers(SceneObject unit, UnitRecord data, float height)
    {
        if (data is { CanMove: true, Side: "TeamAlly" })
            unit.Add<Lift>();   // takes soldiers along

        if (data.CanMove)
            unit.Add<Passengers>(crew =>
                { crew.Clip = height < MaxCarHeight ? Clips.StepOut : Clips.JumpOut; crew.LandsAshore = data.Floats; });

        if (data.Floats)
            unit.Add<MenOnDeck>();
    }

    /// <summary>Adds what only some kinds can do.</summary>
    static void AddSpecialities(SceneObject unit, UnitRecord data)
    {
        if (data.Type == UnitType.SAM)
            unit.Add<Relocation>();

        if (unit.Find("Cradle") is { } arm)
            AddMissileArm(unit, arm);

        if (data.Type == UnitType.Bunker)
            unit.Add<BunkerShutter>(slit => slit.Lid = unit.Child("Lid", build: lid => lid.AddModel("BunkerLid")));

        if (data.Waits)   // in ambush
            unit.Add<ColdEngine>();

        if (data.Type == UnitType.VIP)
            unit.Add<VIPVehicleScript>();

        if (data.HasDoubles)   // units that look like it
            unit.Add<Suspect>();

        if (unit.Name == "FuelTruck")
            unit.Add<FuelTank>();   // its driver stays on the road, whatever happens
        else if (data.Type == UnitType.Truck)
            unit.Child("Driver", build: AddPanicTrigger);

        if (data.Jams > 0 && unit.Find("Dish") is { } dish)   // the dish turns, as a trigger that stands still never meets anybody
        {
            dish.Tag = "ECMZone";
            dish.Layer = Layers.IndexOf("Trigger");
            dish.Add<SphereCollider>(zone => { zone.Radius = data.Jams; zone.IsTrigger = true; });
        }
    }

    /// <summary>Makes a unit fly. The unit's own place stays on the ground; its child "Vehicle" is what flies.</summary>
    static void AddFlight(SceneObject unit, float height, string look)
    {
        var body = unit.Child("Vehicle", new(0, 30, 0), o =>
        {
            o.AddModel(look);
            o.Add<RotorWash>();
        });
        unit.Add<FlightSimulation>(flight =>
        {
            flight.vehicle = body;
            flight.colliderOffset = -height / 2;
            flight.MAX_HEIGHT = 45;
        });
    }

    /// <summary>Adds the arm that raises missiles for each shot, and lowers to load.</summary>
    static void AddMissileArm(SceneObject unit, SceneObject arm)
    {
        var upright = unit.Child("Upright");
        var lying = unit.Child("Lying");
        upright.LocalRotation = Turn.Euler(-84, 0, 0);
        unit.Add<AIScudAimControllerScript>(aim =>
        {
            aim.m_WeaponJointRef = arm;
            aim.m_WeaponJointRaisedRef = upright;
            aim.m_WeaponJointLoweredRef = lying;
            aim.m_Weapon = unit.Find("Weapon")!.Get<WeaponScript>();
            aim.raiseSound = arm.AddTriggeredSound("hydraulics");
        });
        unit.Add<MissileArm>(missileArm => { missileArm.Arm = arm; missileArm.Missile = arm.Find("Missile")!; });
    }

    static void AddPanicTrigger(SceneObject driver)
    {
        driver.Tag = "AITrigger";
        driver.Layer = Layers.IndexOf("TriggerProj");
        driver.Add<SphereCollider>(ear => { ear.Radius = HearingRadius; ear.IsTrigger = true; });
        driver.Add<UnitPanicScript>();
    }

    /// <summary>Builds what is left of a unit, with the blast that destroyed it.</summary>
    public static void BuildWreck(SceneObject wreck, string unit, UnitRecord data)
    {
        wreck.AddModel(data.Look ?? unit);
        if (data.Floats)
            wreck.Add<Adrift>();

        if (data.Size is [var width, var height, var length])   // others drive around it, and hide behind it
        {
            wreck.Layer = Layers.IndexOf("TeamBarricade");
            wreck.Add<BoxCollider>(box =>
                {
                    box.Size = new(width, height * WreckHeightShare, length);
                    box.Centre = new(0, height * WreckHeightShare / 2, 0);
                });
        }

        wreck.GetOrAdd<Warmth>();
        wreck.Add<Wreck>(w => w.FireSize = MathF.Min(1.8f, data.Blast * 0.6f));
        wreck.Add<WreckObstacle>();
        if (data.Type == UnitType.Heli)
            wreck.Add<Crash>();

        if (data.Type == UnitType.SSM)
            wreck.Add<FallingMissile>();

        wreck.Child("Blast", build: o =>
        {
            o.Add<Explosion>(e => { e.Size = data.Blast; e.Seed = Game.Current.Random.Next(); });
            o.AddExplosionSound(data.Blast);
            if (data.Type != UnitType.Heli)   // it bursts in the air first
                o.Add<GroundMark>(mark => mark.Radius = data.Blast * 3);
        });
        if (data.Type == UnitType.Truck)
            wreck.Add<Warning>();
    }

    /// <summary>Makes drivers leave the convoy if they see this wreck ahead of them.</summary>
    sealed class Warning : Component
    {
        const float SightDistance = 70;

        protected override void OnEnabled()
        {
            foreach (var driver in Scene.GetAll<UnitPanicScript>())
            {
                var offset = Position - driver.Position;
                if (offset.Length() < SightDistance && Vector3.Dot(driver.Owner.Forward, offset) > 0)
                    driver.ActivatePanic();
            }
        }
    }
}
