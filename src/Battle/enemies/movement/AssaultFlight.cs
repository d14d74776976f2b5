namespace Kestrova;

/// A helicopter with soldiers aboard. It flies straight to a roof that it can reach, or else to one of its destinations, lets
/// them down one by one, and then circles the place until somebody brings it down.
public sealed class AssaultFlight : Component
{
    /// Metres a second, and degrees.
    const float Speed = 17, Turns = 48;

    /// Metres: where it slows down, how near it has to come, how high it flies, and how far above a roof it hovers.
    const float Slows = 26, There = 2.5f, High = 27, Above = 5.5f;

    /// Metres around a place, at least and at most, and seconds from one man to the next.
    const float Nearest = 26, Farthest = 52, Rhythm = 0.55f;

    /// Metres between men on a roof.
    const float Apart = 1.7f;

    readonly Queue<Template> aboard = new();
    IReadOnlyList<SceneObject> goals = [];
    DestinationModifier? then;

    /// The house that it comes for.
    public SceneObject? Roof { get => field.Live(); private set; }
    Vector3 place;
    float turn, orbit, dropsAt, ridge;
    int down, side;

    /// How they come down.
    public string? Clip;

    public void Send(IReadOnlyList<SceneObject> to, IEnumerable<Template> people, DestinationModifier? onward)
    {
        aboard.Clear();
        foreach (var one in people)
            aboard.Enqueue(one);
        var chance = Game.Current.Random;
        (goals, then, down, dropsAt, side) = (to, onward, 0, 0, chance.Next(2) * 2 - 1);
        Roof = aboard.Count == 0 ? null : Perch.AnyRoof();
        ridge = Roof is null ? 0 : Perch.RidgeOf(Roof);
        place = Roof?.Position ?? (to.Count == 0 ? Position : to[chance.Next(to.Count)].Position);
        (orbit, turn) = (float.Lerp(Nearest, Farthest, chance.NextSingle()), chance.NextSingle() * MathF.Tau);
        Rotation = Turn.Towards(place - Position, Rotation);
    }

    /// Whoever is there from the beginning watches over his place.
    protected override void OnStarted()
    {
        if (orbit == 0)
            Send([], [], null);
    }

    protected override void OnFrame()
    {
        if (Get<HealthScript>() is { m_Dead: true } || MissionManagerScript.StandsStill)
            return;
        if (aboard.Count > 0 && MissionManagerScript.GetMissionState() == MissionState.InProgress)
            Deliver();
        else
            Circle();
    }

    void Deliver()
    {
        var way = (place - Position) with { Y = 0 };
        Get<FlightSimulation>()?.enableTargetHeight(true, way.Length() < Slows * 2 ? ridge + Above : High, 0);
        if (way.Length() > There)
            Fly(place, Speed * Math.Clamp(way.Length() / Slows, 0.12f, 1));
        else if (Time.Now >= dropsAt)
        {
            dropsAt = Time.Now + Rhythm;
            LetDown(aboard.Dequeue());
        }
    }

    void LetDown(Template man)
    {
        var at = Roof != null ? Roof.ToWorld(new(0, ridge, (down++ - 2.5f) * Apart)) : Position + Owner.Right * (down++ % 2 * 4 - 2);
        if (Roof is null && Navigation.Nearest(at, Farthest, out var free))
            at = free;
        if (PoolManagerScript.FindPooledObject(man, at, Rotation, Owner.Layer) is not { } unit)
            return;
        if (Clip != null)
            unit.Get<AISoldierControllerScript>()?.Act(Clip);
        if (Roof != null)
            unit.GetOrAdd<Perch>().Sit(Roof, at);
        else if (then != null)
            unit.Get<AgentPathFollowScript>()?.ModifyDestination(then);
    }

    void Circle()
    {
        Get<FlightSimulation>()?.enableTargetHeight(true, High, 0);
        turn += Time.Delta * Speed / orbit * side;
        var (sin, cos) = MathF.SinCos(turn);
        Fly(place + new Vector3(sin, 0, cos) * orbit, Speed * 0.8f);
    }

    void Fly(Vector3 to, float speed)
    {
        var way = (to - Position) with { Y = 0 };
        if (way.LengthSquared() < 0.01f)
            return;
        Rotation = Turn.Step(Rotation, Turn.Towards(way, Rotation), Turns * Time.Delta);
        var next = Position + Vector3.Normalize(way) * MathF.Min(speed * Time.Delta, way.Length());
        Position = Game.Current.Drawing.Ground?.On(next.X, next.Z) ?? next;
    }
}
