namespace Kestrova;

/// <summary>
/// A stretch of road on which no vehicle gets past a wreck. The first vehicles halt before the wreck, and after a while they have shoved
/// it off the road. People simply walk around it.
/// </summary>
public sealed class Narrows : Component
{
    const float CheckInterval = 0.5f;
    const float SlideDuration = 2.2f;

    /// <summary>Metres from bumper to bumper before a wreck.</summary>
    const float WreckGap = 5;

    /// <summary>Metres from bumper to bumper in a queue.</summary>
    const float QueueGap = 2.5f;

    /// <summary>Metres beside the road within which a vehicle still counts as on it.</summary>
    const float RoadsideWidth = 3;

    /// <summary>The cosine of the angle within which something is ahead.</summary>
    const float MinAheadCosine = 0.7f;

    const float MessageDuration = 4;

    /// <summary>The middle of the road.</summary>
    public List<SceneObject> Way = [];

    /// <summary>Metres from the middle of the road to its side.</summary>
    public float HalfWidth = 4.5f;

    /// <summary>Seconds that vehicles wait before they shove a wreck away.</summary>
    public float Shoves = 25;

    /// <summary>Metres from the middle of the road to where a wreck goes.</summary>
    public float Aside = 8;

    /// <summary>The key of the text that appears when a wreck stops a vehicle of the player's side for the first time.</summary>
    public string Says = "";

    /// <summary>Vehicles of the player's side that wait. The next ones keep behind them.</summary>
    readonly List<SceneObject> waitingVehicles = [];

    /// <summary>When the first vehicle came to each wreck.</summary>
    readonly Dictionary<SceneObject, float> arrivalTimes = [];

    protected override void OnStarted() => Every(CheckInterval, CheckVehicles, CheckInterval);

    void CheckVehicles()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        List<SceneObject> wrecks = [.. Scene.GetAll<WreckObstacle>().Select(obstacle => obstacle.Owner).Where(wreck => wreck.ActiveInScene && IsOnRoad(wreck.Position, 0))];
        foreach (var removedWreck in arrivalTimes.Keys.Except(wrecks).ToArray())
            arrivalTimes.Remove(removedWreck);   // the pool may hand the same object out again as a new wreck

        var previouslyWaiting = waitingVehicles.ToArray();
        waitingVehicles.Clear();
        foreach (var vehicle in Scene.GetTagged("Vehicle"))
            if (!vehicle.IsGone && vehicle.ActiveInScene && IsOnRoad(vehicle.Position, RoadsideWidth))
                HandleBlocked(vehicle, wrecks.FindAll(wreck => IsCloseBehind(vehicle, wreck, WreckGap)), previouslyWaiting);
    }

    void HandleBlocked(SceneObject vehicle, List<SceneObject> wrecks, SceneObject[] previouslyWaiting)
    {
        var isOurs = MissionManagerScript.IsAlly(vehicle);
        var isInQueue = isOurs && Array.Exists(previouslyWaiting, other => !other.IsGone && other != vehicle && IsCloseBehind(vehicle, other, QueueGap));
        if (wrecks.Count == 0 && !isInQueue)
            return;

        vehicle.Get<AgentTankPhysicsMoveScript>()?.Wait(CheckInterval * 2);
        if (isOurs)
            waitingVehicles.Add(vehicle);

        wrecks.ForEach(ShoveWhenDue);
        if (!isOurs || wrecks.Count == 0 || Says == "")
            return;

        MessageManagerScript.HUDMessageEvent([Says], MessageDuration, repeat: false, repeatDelay: 0);
        Says = "";
    }

    static bool IsCloseBehind(SceneObject vehicle, SceneObject obstacle, float gap)
    {
        var toObstacle = obstacle.Position - vehicle.Position;
        var distance = toObstacle.Length();
        return distance < gap + (LengthOf(vehicle) + LengthOf(obstacle)) / 2
            && Vector3.Dot(toObstacle, vehicle.Forward) > distance * MinAheadCosine;
    }

    void ShoveWhenDue(SceneObject wreck)
    {
        var shoveDelay = Shoves;
        if (arrivalTimes.TryGetValue(wreck, out var arrivalTime) && Time.Now - arrivalTime > shoveDelay)
        {
            arrivalTimes.Remove(wreck);
            StartTask(Shove(wreck.Get<WreckObstacle>()!));
        }
        else
            arrivalTimes.TryAdd(wreck, Time.Now);
    }

    static float LengthOf(SceneObject vehicle) => vehicle.Get<BoxCollider>()?.Size.Z ?? 0;

    /// <summary>Slides a wreck to the nearer side of the road, down to the ground there. Between houses it goes to the nearest free place, or vanishes.</summary>
    Steps Shove(WreckObstacle wreck)
    {
        var along = DirectionAt(wreck.Position, out var middle);
        var across = new Vector3(-along.Z, 0, along.X);
        var side = Vector3.Dot(wreck.Position - middle, across) < 0 ? -1 : 1;
        var destination = middle + across * (side * Aside);
        destination.Y = Game.Current.Drawing.Ground?.HeightAt(destination.X, destination.Z) ?? wreck.Position.Y;
        yield return Until(wreck.Slide(wreck.FindRoom(destination, position => !IsOnRoad(position, 0)) ?? destination, SlideDuration));
        if (!wreck.IsGone && !wreck.HasRoomAt(wreck.Position))
            wreck.Owner.Active = false;

        // The road is free: all vehicles look for their way again.
        foreach (var vehicle in Scene.GetTagged("Vehicle"))
            if (!vehicle.IsGone && vehicle.ActiveInScene)
                vehicle.Get<AgentPathFollowScript>()?.SetAgentDestination();
    }

    bool IsOnRoad(Vector3 position, float margin)
    {
        DirectionAt(position, out var middle);
        return Vector3.Distance(middle with { Y = 0 }, position with { Y = 0 }) < HalfWidth + margin;
    }

    /// <summary>The direction of the road beside a place, and the nearest point on it.</summary>
    Vector3 DirectionAt(Vector3 position, out Vector3 middle)
    {
        var nearest = float.MaxValue;
        var direction = Vector3.UnitZ;
        middle = new(float.MaxValue);
        for (var i = 1; i < Way.Count; i++)
        {
            var from = Way[i - 1].Position;
            var stretch = Way[i].Position - Way[i - 1].Position;
            var nearestPoint = from + stretch * Math.Clamp(Vector3.Dot(position - from, stretch) / stretch.LengthSquared(), 0, 1);
            var distance = Vector3.DistanceSquared(nearestPoint with { Y = 0 }, position with { Y = 0 });
            if (distance >= nearest)
                continue;

            nearest = distance;
            middle = nearestPoint;
            direction = Vector3.Normalize(stretch with { Y = 0 });
        }

        return direction;
    }
}
