namespace Kestrova.World;

/// <summary>
/// A helicopter that was hit in the air spins down, and bursts where it strikes the ground or the water. On land it stays, in the
/// water it sinks.
/// </summary>
public sealed class Crash : Component
{
    /// <summary>Metres a second squared.</summary>
    const float FallAcceleration = 14;

    /// <summary>Degrees a second.</summary>
    const float SpinSpeed = 260;

    /// <summary>Degrees to its side, on which it comes to rest.</summary>
    const float TiltAngle = 22;

    /// <summary>Metres from one wreck to the next.</summary>
    const float WreckSpacing = 14;

    /// <summary>Metres from a wall.</summary>
    const float WallClearance = 8;

    /// <summary>Metres between the rings in which it looks for a free place around the point below.</summary>
    const float RingSpacing = 5;

    const int Directions = 12;
    const int Rings = 12;

    /// <summary>Metres under water at which the fall ends, and the wreck begins to sink slowly.</summary>
    const float ImpactDepth = 1.2f;

    /// <summary>Metres a second.</summary>
    const float SinkSpeed = 0.7f;

    /// <summary>Metres under water at which nobody sees the wreck any more.</summary>
    const float SinkDepth = 5;

    static readonly uint wallLayers = Layers.Mask((int)LayerType.Building);

    Vector3 goal;
    float speed;
    float spinAngle;
    bool isDown;
    bool sinks;

    protected override void OnEnabled()
    {
        speed = 0;
        spinAngle = 0;
        isDown = false;
        sinks = false;
        Get<Collider>()?.On = false;
        SetVisible(true);
        SetRotor(UnitMeshes.Rotor);
        goal = FindPlace(Position);
    }

    [Message] void OnSpawnedBy(SceneObject unit)
    {
        if (unit.Get<FlightSimulation>()?.vehicle is { } flyingPart)
            Position = Position with { Y = flyingPart.Position.Y };
    }

    /// <summary>Finds a place for the wreck: below, or beside houses and, where there is room, other wrecks.</summary>
    Vector3 FindPlace(Vector3 below)
    {
        var others = Scene.GetAll<WreckObstacle>().FindAll(other => other.Owner != Owner);
        var nearest = default(Vector3?);
        for (var ring = 0; ring < Rings; ring++)
            for (var direction = 0; direction < (ring == 0 ? 1 : Directions); direction++)
            {
                var (sin, cos) = MathF.SinCos(direction * MathF.Tau / Directions);
                var position = below + new Vector3(sin, 0, cos) * (RingSpacing * ring);
                position.Y = Game.Current.Drawing.Ground?.SurfaceAt(position.X, position.Z) ?? below.Y;
                if (Physics.Overlap(position, WallClearance, wallLayers).Count > 0)
                    continue;

                nearest ??= position;
                if (!others.Exists(other => IsClose(other, position)))
                    return position;
            }

        return nearest ?? below;
    }

    static bool IsClose(WreckObstacle other, Vector3 position)
    {
        var place = other.Get<Crash>()?.goal ?? other.Position;   // another helicopter may still be falling
        return Vector3.Distance(place with { Y = position.Y }, position) < WreckSpacing;
    }

    protected override void OnFrame()
    {
        if (Game.Current.Drawing.Ground is not { } ground)
            return;

        if (!isDown)
            Fall(ground);
        else if (sinks)
            Sink(ground);
    }

    void Fall(Ground ground)
    {
        speed += FallAcceleration * Time.Delta;
        spinAngle += SpinSpeed * Time.Delta;
        Owner.Rotation = Turn.Yaw(SpinSpeed * Time.Delta) * Owner.Rotation;
        var impactHeight = MathF.Max(ground.HeightAt(goal.X, goal.Z), ground.WaterLevel - ImpactDepth);
        var toGoal = (goal - Position) with { Y = 0 };
        var drop = speed * Time.Delta;
        var height = Position.Y - impactHeight;
        Position += toGoal * MathF.Min(1, drop / MathF.Max(drop, height)) - new Vector3(0, MathF.Min(drop, height), 0);
        if (drop >= height)
            Strike(impactHeight, ground);
    }

    void Strike(float impactHeight, Ground ground)
    {
        isDown = true;
        sinks = impactHeight < ground.WaterLevel;
        Get<Collider>()?.On = !sinks;
        SetRotor(UnitMeshes.BrokenRotor);
        var side = spinAngle % 2 < 1 ? 1 : -1;   // as good as by chance
        Owner.Rotation *= Turn.Euler(-5, 0, TiltAngle * side);
        var strike = new SceneObject("Strike") { Position = Position with { Y = MathF.Max(impactHeight, ground.WaterLevel) } };
        strike.AddExplosionSound(2.4f);
        if (sinks)
        {
            strike.Add<WaterSplash>(splash => { splash.Size = 5; splash.Seed = (int)spinAngle; });
            Owner.GetBelow<Fire>()?.Stop();
            return;
        }

        strike.Add<Explosion>(blast => { blast.Size = 2.4f; blast.Seed = (int)spinAngle; });
        strike.Add<GroundMark>(mark => mark.Radius = 7);
    }

    void Sink(Ground ground)
    {
        Position -= new Vector3(0, SinkSpeed * Time.Delta, 0);
        if (Position.Y > ground.WaterLevel - SinkDepth)
            return;

        sinks = false;
        SetVisible(false);
    }

    void SetVisible(bool isVisible) => Owner.GetAllBelow<Model>(inactiveToo: true).ForEach(model => model.On = isVisible);

    void SetRotor(Mesh rotor) => Owner.Find("Rotor")?.Get<Model>()?.Mesh = rotor;
}
