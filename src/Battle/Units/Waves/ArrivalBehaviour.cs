namespace Kestrova;

/// <summary>
/// How units come into play in a mission: in squads, out of houses or at a run, and out of the player's sight if that is possible within
/// <see cref="MaxWaitTime"/> seconds.
/// </summary>
public sealed class ArrivalBehaviour
{
    /// <summary>Seconds between two units of a squad.</summary>
    const float UnitInterval = 0.35f;

    /// <summary>Seconds in which a whole herd arrives.</summary>
    const float ArrivalDuration = 4;

    /// <summary>Seconds after which a unit comes although the player sees it.</summary>
    const float MaxWaitTime = 10;

    /// <summary>Metres to which people of a squad scatter at first.</summary>
    const float ScatterRadius = 2.5f;

    /// <summary>Metres of free room that each person of a squad needs.</summary>
    const float PersonSpacing = 0.6f;

    /// <summary>Metres between the vehicles of a column.</summary>
    const float VehicleGap = 4;

    /// <summary>Metres to which people step out of a wall or a wreck.</summary>
    const float StepOutRadius = 15;

    /// <summary>Metres beside a place that must be hidden, too: a body and its first step take that room.</summary>
    const float HiddenWidth = 0.9f;

    /// <summary>Metres above a place that must be hidden, too.</summary>
    const float HiddenHeight = 2.3f;

    public PlannedArrival Plan = new();

    /// <summary>Places on other sides, from which units come while the player sees all usual ones.</summary>
    public SceneObject[] AlternativePlaces = [];

    /// <summary>The people whom vehicles bring.</summary>
    public Template[] PassengerTemplates = [];

    /// <summary>Where these people go on foot.</summary>
    public DestinationModifier? PassengerOrders;

    /// <summary>If set, each unit goes to the next of these, and stays there.</summary>
    public SceneObject[] FinalDestinations = [];
    int nextFinalDestination;

    SceneObject? place { get => field.NullIfDestroyed(); set; }
    List<SceneObject>? doorsteps;
    int remainingAtPlace;
    float waitedSeconds;
    long lastWaitFrame;

    public IReadOnlyList<SceneObject> GetPlaces(GroupSpawnInfo group)
    {
        if (Plan.Doors <= 0)
            return group.m_RandSpawnPointRef;

        doorsteps ??= Doorsteps.Around(group.m_RandSpawnPointRef, Plan.Doors);
        return doorsteps;
    }

    /// <summary>Seconds until the next unit.</summary>
    public float NextUnitDelay => Plan.Together > 1 ? MathF.Min(UnitInterval, ArrivalDuration / Plan.Together) : 0;

    /// <summary>The larger the herd, the more ground it covers.</summary>
    float Spread => MathF.Max(ScatterRadius, MathF.Sqrt(Plan.Together) * 0.8f);

    /// <summary>Metres of free room that a unit of a squad needs; null: as much as usual.</summary>
    public float? GetSpacing(Template unit)
    {
        if (Plan.Together == 1)
            return null;

        return IsVehicle(unit) ? LengthOf(unit) + VehicleGap : PersonSpacing;
    }

    static bool IsVehicle(Template unit) => unit.Prototype.Tag == "Vehicle";
    static float LengthOf(Template unit) => unit.Prototype.Get<BoxCollider>()?.Size.Z ?? 0;

    /// <summary>
    /// Chooses a place that the player doesn't see; null while there is none. A unit that has waited for too long comes where the player
    /// looks least, and so do those after it. With <paramref name="isOneForAll"/> the whole wave comes from one place, as long as that can't be seen.
    /// </summary>
    public SceneObject? ChoosePlace(GroupSpawnInfo group, Template unit, bool isOneForAll)
    {
        if (remainingAtPlace > 0 && place is { } currentPlace && !IsSeen(currentPlace.Position, unit))
        {
            remainingAtPlace--;
            waitedSeconds = 0;
            return currentPlace;
        }

        var places = GetPlaces(group);
        if (places.Count == 0)
            return null;

        if ((FindUnseenPlace(places, unit) ?? FindUnseenPlace(AlternativePlaces, unit)) is { } hidden)
        {
            waitedSeconds = 0;
            return UsePlace(hidden, isOneForAll);
        }

        CountWaitingFrame();
        if (waitedSeconds <= MaxWaitTime || CanvasHUDMain.PlayerCamera is not { } camera)
            return null;

        return UsePlace(places.MaxBy(GetDistanceFromViewAxis)!, isOneForAll);

        float GetDistanceFromViewAxis(SceneObject candidate) =>
            Vector3.Cross(camera.Owner.Forward, candidate.Position - camera.Position).Length();
    }

    /// <summary>Counts each frame once, although every wave whose units wait asks for a place in it.</summary>
    void CountWaitingFrame()
    {
        if (lastWaitFrame == Time.FrameCount)
            return;

        lastWaitFrame = Time.FrameCount;
        waitedSeconds += Time.Delta;
    }

    static SceneObject? FindUnseenPlace(IReadOnlyList<SceneObject> places, Template unit)
    {
        var first = places.Count == 0 ? 0 : Game.Current.Random.Next(places.Count);
        for (var i = 0; i < places.Count; i++)
        {
            var next = places[(first + i) % places.Count];
            if (!IsSeen(next.Position, unit))
                return next;
        }

        return null;
    }

    SceneObject UsePlace(SceneObject chosen, bool isForAll)
    {
        place = chosen;
        remainingAtPlace = isForAll ? int.MaxValue : Plan.Together - 1;
        return chosen;
    }

    /// <summary>Whether the player would see a unit come to a position. A house hides people who stand behind it, but not vehicles.</summary>
    static bool IsSeen(Vector3 position, Template unit)
    {
        if (!PlayerView.IsNear(position) || CanvasHUDMain.PlayerCamera is not { } camera)
            return false;

        if (IsVehicle(unit))
            return true;

        // Where nobody can stand, such as inside a wall or a wreck, people step out as they come.
        if (unit.Peek<NavAgent>()?.FindRoom(position, StepOutRadius, out var standingPoint) == true)
            position = standingPoint;

        var middle = position + Vector3.UnitY;
        var side = camera.Owner.Left * HiddenWidth;
        return !(camera.IsViewBlocked(middle - side) && camera.IsViewBlocked(middle + side) && camera.IsViewBlocked(position + new Vector3(0, HiddenHeight, 0)));
    }

    /// <summary>Where a unit appears. Outside, a squad stands about in a bunch; out of a door its people come one by one.</summary>
    public Vector3 ScatterAround(Vector3 point, Template unit)
    {
        if (Plan.Together == 1 || Plan.Doors > 0 || IsVehicle(unit))
            return point;

        var random = Game.Current.Random;
        var beside = point + new Vector3(random.NextSingle() * 2 - 1, 0, random.NextSingle() * 2 - 1) * Spread;
        return IsSeen(beside, unit) ? point : beside;
    }

    public void Instruct(SceneObject unit)
    {
        if (FinalDestinations.Length > 0 && unit.Get<AgentPathFollowScript>() is { } follower)
        {
            var destination = FinalDestinations[nextFinalDestination % FinalDestinations.Length];
            nextFinalDestination++;
            follower.ModifyDestination(
                new DestinationModifier { traversalMode = TraverseMode.PATH, potentialDestinations = [destination] });
        }

        if (Plan.Runs)
            unit.Get<AgentPathFollowScript>()?.Hurry();

        if (Plan.Guards)
            unit.GetOrAdd<Bodyguard>().StartGuarding();

        if (unit.GetBelow<UnitPanicScript>(inactiveToo: true) is { } panicTrigger)
            panicTrigger.Owner.Active = !Plan.Rams;

        if (Plan.Rams)
            unit.GetOrAdd<Ram>().Charge();

        if (Plan.Passes)   // the unit strolls past everybody until noise wakes it
            unit.GetOrAdd<Sleepwalker>().FallAsleep();

        if (unit.Get<AgentTankPhysicsMoveScript>() is { } mover)
        {
            mover.HaltDistance = Plan.Near;
            mover.NeverHalts = Plan.Presses || Plan.Guards;
            if (Plan.Column)
                mover.KeepColumn();
        }

        if (PassengerOrders != null)
            unit.Get<Passengers>()?.Board(PassengerTemplates, PassengerOrders);
    }
}
