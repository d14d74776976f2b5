namespace Kestrova;

/// A helicopter with soldiers aboard. It flies straight to a roof where nobody is, or else to a spot near one of its
/// destinations, lets them down one by one, and then circles the place until somebody brings it down. When its side has lost it
/// flies away.
public sealed class AssaultFlight : Component
{
    /// Metres a second on its way.
    const float Speed = 17;

    /// Metres a second while it circles.
    const float Cruises = 12;

    /// Degrees a second.
    const float Turns = 48;

    /// Metres to its goal at which it slows down.
    const float Slows = 26;

    /// Metres to its goal at which it begins to sink.
    const float Sinks = 70;

    /// Metres to its goal at which it has arrived.
    const float There = 2.5f;

    /// Metres above a roof, or above the ground, at which it hovers.
    const float Above = 5.5f;

    /// Radius in metres of the smallest ring in which helicopters circle.
    const float Nearest = 26;

    /// Height in metres of the smallest ring.
    const float High = 24;

    /// Metres by which each further ring is wider.
    const float Wider = 16;

    /// Metres by which each further ring is higher.
    const float Higher = 6;

    /// How many helicopters have room in each ring.
    static readonly int[] seats = [4, 6, 8];

    /// Metres above its hovering height at which it has its full speed again.
    const float Rises = 12;

    /// Seconds from one soldier to the next; metres within which there must be ground on which the soldier can walk.
    const float Rhythm = 0.55f, Jumps = 3;

    /// Metres between two helicopters below which they step aside.
    const float Aside = 16;

    /// Differences in height count this many times as much: rotors are wide and not high.
    const float Flat = 2.2f;

    /// Metres between two helicopters that let soldiers down; metres to the nearest wall.
    const float Room = 20, Clear = 8;

    /// A helicopter looks for a free place to let soldiers down on this many rings around its goal.
    const int Rings = 5;

    /// Metres between soldiers on a roof.
    const float Apart = 1.7f;

    static readonly uint walls = Layers.Mask((int)LayerType.Building);

    readonly Queue<Template> aboard = new();
    DestinationModifier? then;

    /// The house on which it lets soldiers down, until all are out.
    public SceneObject? Roof { get => field.Live(); private set; }

    /// Where it lets soldiers down, and what it circles later.
    Vector3 place, middle;
    float dropsAt, ridge;
    int down, seat = -1;
    bool isLeaving;

    /// The movement with which soldiers come down; null: none.
    public string? Clip;

    public void Send(IReadOnlyList<SceneObject> to, IEnumerable<Template> people, DestinationModifier? onward)
    {
        aboard.Clear();
        foreach (var one in people)
            aboard.Enqueue(one);
        var chance = Game.Current.Random;
        var others = Scene.GetAll<AssaultFlight>().FindAll(other => other != this);
        (then, down, dropsAt, isLeaving) = (onward, 0, 0, false);
        int[] free = [.. Enumerable.Range(0, seats.Sum()).Where(seat => !others.Exists(other => other.seat == seat))];
        seat = free.Length == 0 ? 0 : free[chance.Next(free.Length)];
        middle = to.Count == 0 ? Position : to.Aggregate(Vector3.Zero, (sum, goal) => sum + goal.Position) / to.Count;
        Roof = aboard.Count == 0 ? null : Perch.AnyRoof();
        ridge = Roof is null ? 0 : Perch.RidgeOf(Roof);
        place = Roof?.Position ?? (to.Count == 0 ? Position : FindSpot(to[chance.Next(to.Count)].Position, others));
        Rotation = Turn.Towards(place - Position, Rotation);
        while (others.Exists(other => Vector3.Distance(other.Position, Position) < Room))   // behind others that have just set out from there
            Position -= Owner.Forward * Room;
    }

    /// A helicopter that is there from the beginning circles its place.
    protected override void OnStarted()
    {
        Listen(MessageManagerScript.MissionEndEventList, end => isLeaving = MissionManagerScript.IsVictory(end));
        if (seat < 0)
            Send([], [], null);
    }

    /// The first spot around a goal where no other helicopter hovers and no house stands.
    Vector3 FindSpot(Vector3 goal, List<AssaultFlight> others)
    {
        for (var ring = 0; ring <= Rings; ring++)
            for (var corner = 0; corner < Math.Max(1, ring * 6); corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Math.Max(1, ring * 6));
                var spot = goal + new Vector3(sin, 0, cos) * (ring * Room / 2);
                spot = Game.Current.Drawing.Ground?.On(spot.X, spot.Z) ?? spot;
                if (Physics.Overlap(spot, Clear, walls).Count == 0 && Navigation.Nearest(spot, Jumps, out _)
                    && !others.Exists(other => other.aboard.Count > 0 && Vector3.Distance(other.place, spot) < Room))
                    return spot;
            }
        return goal;
    }

    protected override void OnFrame()
    {
        if (Get<HealthScript>() is { m_Dead: true } || MissionManagerScript.StandsStill)
            return;
        if (isLeaving)
            Leave();
        else if (aboard.Count > 0 && MissionManagerScript.GetMissionState() == MissionState.InProgress)
            Deliver();
        else
            Circle();
    }

    float Height => Get<FlightSimulation>()?.vehicle?.LocalPosition.Y ?? High;

    void Deliver()
    {
        var (way, hover) = ((place - Position) with { Y = 0 }, ridge + Above);
        Climb(way.Length() < Sinks ? hover : High + Higher * Ring.Number);
        if (way.Length() > There)
            Fly(place, Speed * Math.Clamp(way.Length() / Slows, 0.12f, 1));
        else if (Time.Now >= dropsAt && Height < hover + 1)
        {
            dropsAt = Time.Now + Rhythm;
            LetDown(aboard.Dequeue());
            if (aboard.Count == 0)
                Roof = null;
        }
    }

    void Climb(float height) => Get<FlightSimulation>()?.enableTargetHeight(true, height, 0);

    void LetDown(Template man)
    {
        var at = Roof != null ? Roof.ToWorld(new(0, ridge, (down++ - 2.5f) * Apart)) : Position + Owner.Right * (down++ % 2 * 4 - 2);
        if (Roof is null && Navigation.Nearest(at, Room, out var free))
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

    /// The ring in which it circles, and its seat there.
    (int Number, int Seat) Ring
    {
        get
        {
            var (ring, left) = (0, seat);
            for (; left >= seats[ring]; ring++)
                left -= seats[ring];
            return (ring, left);
        }
    }

    /// Circles. All helicopters of a ring keep their distance.
    void Circle()
    {
        var (ring, seat) = Ring;
        var wide = Nearest + Wider * ring;
        Climb(High + Higher * ring);
        var (sin, cos) = MathF.SinCos(Time.Now * Cruises / wide + seat * MathF.Tau / seats[ring]);
        Fly(middle + new Vector3(sin, 0, cos) * wide, Speed * Rise);
    }

    void Leave()
    {
        Climb(High + Higher * Ring.Number);
        Fly(Position + Owner.Forward * Sinks, Speed * Rise);
    }

    /// The share of its full speed: first it has to rise above the roofs.
    float Rise => Math.Clamp((Height - ridge - Above) / Rises, 0, 1);

    void Fly(Vector3 to, float speed)
    {
        var way = (to - Position) with { Y = 0 };
        if (way.LengthSquared() < 0.01f)
            return;
        Rotation = Turn.Step(Rotation, Turn.Towards(way, Rotation), Turns * Time.Delta);
        var next = Position + Vector3.Normalize(way) * MathF.Min(speed * Time.Delta, way.Length()) + StepAside() * Time.Delta;
        Position = Game.Current.Drawing.Ground?.On(next.X, next.Z) ?? next;
    }

    Vector3 StepAside()
    {
        var (here, step) = (Sight.PlaceOf(Owner), Vector3.Zero);
        foreach (var other in Scene.Tagged("Vehicle"))
            if (other != Owner && !other.IsGone && other.ActiveInScene && other.Get<AssaultFlight>() != null)
            {
                var away = here - Sight.PlaceOf(other);
                var near = 1 - (away with { Y = away.Y * Flat }).Length() / Aside;
                if (near > 0)
                    step += Vector3.Normalize((away + Owner.Right) with { Y = 0 }) * (near * 2 * Speed);
            }
        return step;
    }
}
