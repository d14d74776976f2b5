namespace Kestrova.World;

/// <summary>Buildings and things that never move, for missions that need more than their place has: "Props/Sandbags".</summary>
[InitializedAtStart]
static class PropTemplates
{
    public static readonly Template[] All = [.. Appearances.Still.Select(name => new Template($"Props/{name}", prop =>
    {
        prop.Layer = (int)LayerType.Building;
        prop.AddModel(name).AddColliders(name);
    }))];

    /// <summary>Seconds that a technician needs for a crate.</summary>
    const float PackingDuration = 38;

    /// <summary>Seconds that the others wait for the technician.</summary>
    const float WaitDuration = 60;

    /// <summary>Crates that technicians pack and carry off, one after the other along their path.</summary>
    static readonly Template supplies = new("Things/Supplies", crates =>
    {
        crates.Layer = Layers.IndexOf("Trigger");
        crates.AddModel("Supplies");
        crates.Add<SphereCollider>(ball => { ball.Radius = 7; ball.IsTrigger = true; });
        crates.Add<AgentPathNode>(node => node.m_waitTime = WaitDuration);
        crates.Add<ResourceTriggerScript>(work =>
        {
            work.gatherTime = PackingDuration;
            work.gatherLayer = Layers.Mask("TeamAlly");
            work.gatherPosition = new(0, 0, 2);
            work.gatherObject = crates;
        });
    });

    /// <summary>Snow that slides down and blocks the path below. Place it at the top of a slope, facing downhill.</summary>
    static readonly Template snow = new("Things/LooseSnow", slope =>
    {
        slope.Tag = "AITrigger";
        slope.Layer = Layers.IndexOf("TriggerProj");   // shots fly through it
        slope.Add<BoxCollider>(box =>
        {
            box.Size = new(22, 8, 25);
            box.Centre = new(0, 2, 12.5f);
            box.IsTrigger = true;
        });
        var falling = slope.Add<Avalanche>(fall =>
            {
                fall.StartsManually = true;
                fall.Length = 42;
                fall.Width = 9;
                fall.Seed = Game.Current.Random.Next();
            });
        var heap = slope.Child("Heap", build: o =>
        {
            o.Layer = (int)LayerType.Building;
            o.Active = false;
            o.AddModel("SnowHeap").AddColliders("SnowHeap");
        });
        slope.Add<LooseSnow>(loose => { loose.Snow = falling; loose.Heap = heap; });
    });

    /// <summary>Rings as long as it is switched on.</summary>
    static readonly Template bell = new("Things/Bell", o => o.AddSoundOnEnable("church_bell"));

    /// <summary>Two spotters in the church tower that stands at this place.</summary>
    static readonly Template spotters = new("Things/Spotters", o => o.Add<Spotters>());

    static readonly Template stowaways = new("Things/Stowaways", o => o.Add<Stowaways>());

    static readonly Template fire = new("Things/ForestFire", o => o.Add<ForestFire>());
    static readonly Template burningRow = new("Things/BurningRow", o => o.Add<BurningRow>());
    static readonly Template fuel = new("Things/FuelTrail", o => o.Add<FuelTrail>());

    static readonly Template gangway = new("Things/Gangway", o =>
    {
        o.AddModel("Plank");
        o.Add<Gangway>();
    });

    static readonly Template lookout = new("Things/Lookout", o =>
    {
        o.AddModel("Marine");
        o.Get<Animator>()!.InitialClip = Clips.Cover;
        o.Add<Lookout>();
    });

    /// <summary>"Things/CraneToRight" shuts the lane on its right when it falls.</summary>
    static readonly Template[] cranes = [Crane("Right", 1), Crane("Left", -1)];

    static Template Crane(string direction, int side) => new($"Things/CraneTo{direction}", crane =>
    {
        crane.Tag = "AITrigger";
        crane.Layer = Layers.IndexOf("TriggerProj");   // it feels what strikes its legs
        crane.Add<BoxCollider>(box =>
        {
            box.Size = new(18, 12, 15);
            box.Centre = new(0, 6, 0);
            box.IsTrigger = true;
        });
        var steel = crane.Child("Steel", build: o => o.AddModel("Crane"));
        steel.GetAll<Model>().ForEach(model => model.Moves = true);
        var barrier = crane.Child("Barrier", new(side * 30, 0, 8), o =>
        {
            o.Layer = (int)LayerType.Building;
            o.Active = false;
            o.Add<BoxCollider>(box => { box.Size = new(5, 3, 50); box.Centre = new(0, 1.5f, 0); });
        });
        crane.Add<FallingHazard>(boom => { boom.From = new(side * 30, 0, -14); boom.To = new(side * 30, 0, 30); });
        crane.Add<FallingCrane>(fall =>
        {
            fall.Steel = steel;
            fall.Barrier = barrier;
            fall.Side = side;
        });
    });

    /// <summary>A ferry that lies in the water with its ramp on the quay.</summary>
    static readonly Template ferry = new("Things/Ferry", berth => Moor(berth, "Ferry", speed: -7));

    /// <summary>A boat that waits for somebody.</summary>
    static readonly Template launch = new("Things/Launch", berth => Moor(berth, "Gunboat", speed: 8));

    /// <summary>Adds a ship, its horn and its ramp. With a negative speed, the ship puts out astern.</summary>
    static void Moor(SceneObject berth, string look, float speed)
    {
        var ship = berth.Child("Ship", build: o =>
        {
            o.Layer = (int)LayerType.Building;
            o.AddModel(look).AddColliders(look);
        });
        var horn = berth.Child("Horn", new(0, 7, -9), o =>
        {
            o.Active = false;
            o.AddSoundOnEnable("ship_horn");
        });
        var lure = berth.Child("Ramp", new(0, 2.2f, 22)).Add<DistractTriggerScript>();
        berth.Add<FerryBoat>(boat =>
        {
            boat.Ship = ship;
            boat.Horn = horn;
            boat.Lure = lure;
            boat.Speed = speed;
        });
    }

    static readonly Template power = new("Things/Power", o => o.Add<PowerCut>());
    static readonly Template strike = new("Things/SpareStrike", o => o.Add<LentAirStrike>());
    static readonly Template charges = new("Things/Charges", o => o.Add<Charges>());
    static readonly Template whiteout = new("Things/Whiteout", o => o.Add<Whiteout>());
    static readonly Template storm = new("Things/Duststorm", o => o.Add<ComingStorm>());

    static readonly Template gateLight = new("Things/GateLight", o => o.Add<GateLight>(light => light.Seed = Game.Current.Random.Next(100)));
    static readonly Template siren = new("Things/Siren", o =>
    {
        const float PoleHeight = 7;
        o.Layer = (int)LayerType.Building;
        o.AddModel("SirenPole");
        o.Add<CapsuleCollider>(c =>
        {
            c.Radius = 1.2f;
            c.Height = PoleHeight;
            c.Centre = new(0, PoleHeight / 2, 0);
        });
        var voice = o.Child("Voice", new(0, PoleHeight, 0), build: horn =>
        {
            horn.Active = false;
            horn.AddLoopingSound("siren");
        });
        o.Add<Siren>(s => s.Voice = voice);
        o.Child("Lamp", new(0, PoleHeight, 0), build: lamp => lamp.Add<SirenLight>());
    });

    /// <summary>The enemy's commander, who gets out of his car once his bodyguards are gone.</summary>
    static readonly Template marshal = new("Things/Marshal", o => o.AddModel("Marshal"));

    static readonly Template passingHelicopter = new("Things/Flypast", o =>
    {
        var machine = o.Child("Machine", build: helicopter =>
        {
            helicopter.Active = false;
            helicopter.AddModel("RescueHelicopter");
            helicopter.Child("Engine", build: engine => engine.AddLoopingSound("helicopter"));
        });
        o.Add<Flypast>(flight => flight.Machine = machine);
    });

    static readonly Template courierPlane = new("Things/Courier", o =>
    {
        o.AddModel("Courier");
        o.Add<WaitingPlane>();
        o.Child("Engine", build: engine => engine.AddLoopingSound("truck_engine", 1.6f));
    });

    static readonly Template clearing = new("Things/Clearing", o => o.Add<Clearing>());
    static readonly Template torches = new("Things/Torches", o => o.Add<Torches>());

    static readonly Template helicopter = new("Things/RescueHelicopter", site =>
    {
        var machine = site.Child("Machine", build: o =>
        {
            o.Active = false;
            o.AddModel("RescueHelicopter");
            o.Add<RotorWash>();
            o.Child("Engine", build: engine => engine.AddLoopingSound("helicopter"));
        });
        machine.Child("Searchlight", new(0, 1, 3)).Add<Searchlight>();
        site.Add<RescueHelicopter>(flight => flight.Machine = machine);
    });

    static readonly Template stranded = new("Things/Stranded", group =>
    {
        group.Add<Stranded>();
        Vector3[] places = [new(0, 0, 0), new(1.6f, 0, 0.4f), new(-1.5f, 0, 0.7f), new(0.7f, 0, 1.9f), new(-0.8f, 0, -1.5f)];
        foreach (var (i, position) in places.Index())
            group.Child("Survivor", position, o => o.AddModel($"Survivor{i % 3}")).Rotation = Turn.Yaw(i * 70);
    });
}
