namespace Kestrova;

/// <summary>
/// A helicopter with soldiers aboard. It flies straight to a roof where nobody is, or else to a spot near one of its
/// destinations, lets them down one by one, and then circles the place until somebody brings it down. When its side has lost it
/// flies away.
/// </summary>
public sealed class AssaultFlight : Component
{
    /// <summary>Metres a second.</summary>
    const float Speed = 17;

    /// <summary>Metres a second.</summary>
    const float CircleSpeed = 12;

    /// <summary>Degrees a second.</summary>
    const float TurnSpeed = 48;

    /// <summary>Metres to the goal at which the helicopter slows down.</summary>
    const float SlowDownDistance = 26;

    /// <summary>The share of its speed that the helicopter keeps until it arrives.</summary>
    const float MinSpeedShare = 0.12f;

    /// <summary>Metres to the goal at which the helicopter begins to sink.</summary>
    const float DescentDistance = 70;
    const float ArrivalRadius = 2.5f;

    /// <summary>Metres above a roof, or above the ground.</summary>
    const float HoverHeight = 5.5f;

    /// <summary>Radius in metres of the smallest ring in which helicopters circle.</summary>
    const float MinRingRadius = 26;

    /// <summary>Height in metres of the smallest ring.</summary>
    const float MinRingHeight = 24;

    /// <summary>Metres by which each further ring is wider.</summary>
    const float RingSpacing = 16;

    /// <summary>Metres by which each further ring is higher.</summary>
    const float RingHeightStep = 6;

    /// <summary>How many helicopters have room in each ring.</summary>
    static readonly int[] ringCapacities = [4, 6, 8];

    /// <summary>Metres above the hovering height at which the helicopter has its full speed again.</summary>
    const float FullSpeedHeight = 12;

    /// <summary>Seconds from one soldier to the next.</summary>
    const float DropInterval = 0.55f;

    /// <summary>Metres around the spot for soldiers within which there must be ground on which they can walk.</summary>
    const float GroundSearchRadius = 3;

    /// <summary>Metres between two helicopters below which they step aside.</summary>
    const float AvoidanceDistance = 16;

    /// <summary>Differences in height count this many times as much: rotors are wide and not high.</summary>
    const float HeightWeight = 2.2f;

    /// <summary>Metres between two helicopters that let soldiers down.</summary>
    const float DropZoneSpacing = 20;

    /// <summary>Metres from the spot for soldiers to the nearest wall.</summary>
    const float WallDistance = 8;

    /// <summary>Rings around the goal on which the helicopter looks for a spot to let soldiers down.</summary>
    const int SearchRingCount = 5;

    /// <summary>Spots on the first of these rings. Each further ring has as many more.</summary>
    const int SpotsPerRing = 6;

    /// <summary>Metres between soldiers on a roof.</summary>
    const float SoldierSpacing = 1.7f;

    /// <summary>The middle of a row of six soldiers on a roof.</summary>
    const float RowMiddle = 2.5f;

    /// <summary>Metres from the middle of the helicopter to where soldiers land beside it.</summary>
    const float DoorDistance = 2;

    static readonly uint wallLayers = Layers.Mask((int)LayerType.Building);

    readonly Queue<Template> passengerTemplates = new();

    /// <summary>What the soldiers do once they are on the ground.</summary>
    DestinationModifier? orders;

    /// <summary>The house on which the helicopter lets soldiers down, until all are out.</summary>
    public SceneObject? Roof { get => field.NullIfDestroyed(); private set; }

    Vector3 dropPoint;
    Vector3 circleCentre;
    float nextDropTime;
    float ridgeHeight;
    int dropCount;

    /// <summary>The helicopter's place, counted through all rings; -1 before it has one.</summary>
    int ringSlot = -1;
    bool isLeaving;

    /// <summary>The animation clip with which soldiers come down; null: none.</summary>
    public string? Clip;

    public void SetOut(IReadOnlyList<SceneObject> goals, IEnumerable<Template> people, DestinationModifier? passengerOrders)
    {
        passengerTemplates.Clear();
        foreach (var person in people)
            passengerTemplates.Enqueue(person);

        var others = Scene.GetAll<AssaultFlight>().FindAll(other => other != this);
        orders = passengerOrders;
        dropCount = 0;
        nextDropTime = 0;
        isLeaving = false;
        ringSlot = ChooseRingSlot(others);
        circleCentre = goals.Count == 0 ? Position : goals.Aggregate(Vector3.Zero, (sum, goal) => sum + goal.Position) / goals.Count;
        Roof = passengerTemplates.Count == 0 ? null : RoofSoldier.ChooseRoof();
        ridgeHeight = Roof is null ? 0 : RoofSoldier.MeasureRidge(Roof);
        dropPoint = Roof?.Position ?? ChooseDropPoint(goals, others);
        Rotation = Turn.Towards(dropPoint - Position, Rotation);

        // Several may set out from the same place: each starts behind those before it.
        while (others.Exists(other => Vector3.Distance(other.Position, Position) < DropZoneSpacing))
            Position -= Owner.Forward * DropZoneSpacing;
    }

    static int ChooseRingSlot(List<AssaultFlight> others)
    {
        int[] freeSlots = [.. Enumerable.Range(0, ringCapacities.Sum()).Where(slot => !others.Exists(other => other.ringSlot == slot))];
        return freeSlots.Length == 0 ? 0 : freeSlots[Game.Current.Random.Next(freeSlots.Length)];
    }

    Vector3 ChooseDropPoint(IReadOnlyList<SceneObject> goals, List<AssaultFlight> others) =>
        goals.Count == 0 ? Position : FindDropPoint(goals[Game.Current.Random.Next(goals.Count)].Position, others);

    /// <summary>Lets a helicopter that is there from the beginning circle its place.</summary>
    protected override void OnStarted()
    {
        Listen(MessageManagerScript.MissionEndEventList, end => isLeaving = MissionManagerScript.IsVictory(end));
        if (ringSlot < 0)
            SetOut(goals: [], people: [], passengerOrders: null);
    }

    /// <summary>Finds the first spot around a goal where no other helicopter hovers and no house stands.</summary>
    Vector3 FindDropPoint(Vector3 goal, List<AssaultFlight> others)
    {
        for (var ring = 0; ring <= SearchRingCount; ring++)
        {
            var spotCount = Math.Max(1, ring * SpotsPerRing);
            for (var spotIndex = 0; spotIndex < spotCount; spotIndex++)
            {
                var (sin, cos) = MathF.SinCos(spotIndex * MathF.Tau / spotCount);
                var spot = goal + new Vector3(sin, 0, cos) * (ring * DropZoneSpacing / 2);
                spot = Game.Current.Drawing.Ground?.PointAt(spot.X, spot.Z) ?? spot;
                if (Physics.Overlap(spot, WallDistance, wallLayers).Count == 0 && Navigation.TryFindNearest(spot, GroundSearchRadius, out _)
                    && !others.Exists(other => other.passengerTemplates.Count > 0 && Vector3.Distance(other.dropPoint, spot) < DropZoneSpacing))
                    return spot;
            }
        }

        return goal;
    }

    protected override void OnFrame()
    {
        if (Get<HealthScript>() is { m_Dead: true } || MissionManagerScript.IsFrozen)
            return;

        if (isLeaving)
            Leave();
        else if (passengerTemplates.Count > 0 && MissionManagerScript.GetMissionState() == MissionState.InProgress)
            Deliver();
        else
            Circle();
    }

    float Height => Get<FlightSimulation>()?.vehicle?.LocalPosition.Y ?? MinRingHeight;

    void Deliver()
    {
        var distance = ((dropPoint - Position) with { Y = 0 }).Length();
        var hoverHeight = ridgeHeight + HoverHeight;
        Climb(distance < DescentDistance ? hoverHeight : MinRingHeight + RingHeightStep * Ring.Number);
        if (distance > ArrivalRadius)
            Fly(dropPoint, Speed * Math.Clamp(distance / SlowDownDistance, MinSpeedShare, 1));
        else if (Time.Now >= nextDropTime && Height < hoverHeight + 1)
        {
            nextDropTime = Time.Now + DropInterval;
            DropSoldier(passengerTemplates.Dequeue());
            if (passengerTemplates.Count == 0)
                Roof = null;
        }
    }

    void Climb(float height) => Get<FlightSimulation>()?.enableTargetHeight(enable: true, height, waitTime: 0);

    void DropSoldier(Template soldier)
    {
        var position = GetLandingPoint(dropCount);
        dropCount++;
        if (PoolManagerScript.FindPooledObject(soldier, position, Rotation, Owner.Layer) is not { } unit)
            return;

        if (Clip != null)
            unit.Get<AISoldierControllerScript>()?.PlayToEnd(Clip);

        if (Roof != null)
            unit.GetOrAdd<RoofSoldier>().StandOn(Roof, position);
        else if (orders != null)
            unit.Get<AgentPathFollowScript>()?.ModifyDestination(orders);
    }

    /// <summary>Finds where a soldier comes down: along the ridge of the roof, or to the left and the right of the helicopter by turns.</summary>
    Vector3 GetLandingPoint(int number)
    {
        if (Roof != null)
            return Roof.ToWorld(new(0, ridgeHeight, (number - RowMiddle) * SoldierSpacing));

        var position = Position + Owner.Left * (number % 2 == 0 ? -DoorDistance : DoorDistance);
        return Navigation.TryFindNearest(position, DropZoneSpacing, out var free) ? free : position;
    }

    /// <summary>The ring in which the helicopter circles, and its seat there.</summary>
    (int Number, int Seat) Ring
    {
        get
        {
            var ring = 0;
            var slotInRing = ringSlot;
            while (slotInRing >= ringCapacities[ring])
            {
                slotInRing -= ringCapacities[ring];
                ring++;
            }

            return (ring, slotInRing);
        }
    }

    /// <summary>Circles. All helicopters of a ring keep their distance.</summary>
    void Circle()
    {
        var (ring, seat) = Ring;
        var radius = MinRingRadius + RingSpacing * ring;
        Climb(MinRingHeight + RingHeightStep * ring);
        var (sin, cos) = MathF.SinCos(Time.Now * CircleSpeed / radius + seat * MathF.Tau / ringCapacities[ring]);
        Fly(circleCentre + new Vector3(sin, 0, cos) * radius, Speed * SpeedShare);
    }

    void Leave()
    {
        Climb(MinRingHeight + RingHeightStep * Ring.Number);
        var anyPointAhead = Position + Owner.Forward * DescentDistance;
        Fly(anyPointAhead, Speed * SpeedShare);
    }

    /// <summary>The share of its full speed at which the helicopter may fly: first it has to rise above the roofs.</summary>
    float SpeedShare => Math.Clamp((Height - ridgeHeight - HoverHeight) / FullSpeedHeight, 0, 1);

    void Fly(Vector3 destination, float speed)
    {
        var toDestination = (destination - Position) with { Y = 0 };
        if (toDestination.LengthSquared() < 0.01f)
            return;

        Rotation = Turn.RotateTowards(Rotation, Turn.Towards(toDestination, Rotation), TurnSpeed * Time.Delta);
        var step = Vector3.Normalize(toDestination) * MathF.Min(speed * Time.Delta, toDestination.Length());
        var next = Position + step + GetAvoidanceVelocity() * Time.Delta;
        Position = Game.Current.Drawing.Ground?.PointAt(next.X, next.Z) ?? next;
    }

    Vector3 GetAvoidanceVelocity()
    {
        var position = Sight.GetAirOrGroundPosition(Owner);
        var velocity = Vector3.Zero;
        foreach (var other in Scene.GetTagged("Vehicle"))
            if (other != Owner && !other.IsGone && other.ActiveInScene && other.Get<AssaultFlight>() != null)
            {
                var offset = position - Sight.GetAirOrGroundPosition(other);
                var closeness = 1 - (offset with { Y = offset.Y * HeightWeight }).Length() / AvoidanceDistance;
                if (closeness > 0)   // also to the left, so that two that meet head-on pass each other
                    velocity += Vector3.Normalize((offset + Owner.Left) with { Y = 0 }) * (closeness * 2 * Speed);
            }

        return velocity;
    }
}
