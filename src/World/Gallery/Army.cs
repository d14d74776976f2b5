namespace Kestrova.World;

/// <summary>One side of the gallery's battle. For each unit that falls another comes from behind the houses.</summary>
sealed class Army : Component
{
    /// <summary>Metres along the road from the middle of the town to the edge of the picture.</summary>
    const float Width = 46;

    /// <summary>Metres across the road from the middle of the town to the edge of the picture.</summary>
    const float Depth = 34;

    /// <summary>Metres beyond the edge at which newcomers begin.</summary>
    const float SpawnMargin = 14;

    /// <summary>Metres from the middle of the road.</summary>
    const float KerbDistance = 6;

    const int WaypointCount = 40;

    /// <summary>Units have this many times their usual health, or the picture would soon be empty.</summary>
    const float HealthFactor = 5;

    const float RemovalDelay = 5;

    readonly List<SceneObject> waypoints = [];
    readonly Dictionary<SceneObject, List<SceneObject>> vehiclePaths = [];

    public LayerType Side;

    /// <summary>The sign of Z on the side of the road that this army holds.</summary>
    public int SideOfRoad;

    /// <summary>The path of each vehicle, which begins at the first point and goes round. Vehicles that come later begin at <see cref="VehicleEntryPoint"/>.</summary>
    public Vector2[][] Paths = [];
    public Vector2 VehicleEntryPoint;
    public (int Count, string Unit)[] People = [];
    public (int Count, string Unit)[] Vehicles = [];

    static Random RandomSource => Game.Current.Random;
    static Vector3 GetGroundPoint(float x, float z) => Game.Current.Drawing.Ground!.PointAt(x, z);

    protected override void OnStarted()
    {
        for (var i = 0; i < WaypointCount; i++)
            waypoints.Add(CreateWaypoint(ChooseOwnSidePoint()));

        foreach (var name in ListUnits(People))
            SpawnSoldier(name, ChooseOwnSidePoint());

        foreach (var (name, path) in ListUnits(Vehicles).Zip(Paths))
            SpawnVehicle(name, path[0], [.. path.Select(point => CreateWaypoint(GetGroundPoint(point.X, point.Y)))]);

        Listen(MessageManagerScript.GameObjectDiedEventList, (unit, _) =>
        {
            if (unit.Layer == (int)Side)
                StartTask(Replace(unit));
        });
    }

    SceneObject CreateWaypoint(Vector3 position) => new("Spot", Owner) { Position = position };

    static IEnumerable<string> ListUnits((int Count, string Unit)[] kinds) =>
        kinds.SelectMany(kind => Enumerable.Repeat(kind.Unit, kind.Count));

    Vector3 ChooseOwnSidePoint() => GetGroundPoint(RandomSource.Between(-Width, Width), SideOfRoad * RandomSource.Between(KerbDistance, Depth));

    void SpawnSoldier(string name, Vector3 from) => Spawn(name, from, TraverseMode.RANDOM, waypoints, keepsGoing: RandomSource.Next(3) > 0);

    void SpawnVehicle(string name, Vector2 from, List<SceneObject> path)
    {
        var traversalMode = path.Count > 1 ? TraverseMode.LOOP : TraverseMode.PATH;
        var vehicle = Spawn(name, GetGroundPoint(from.X, from.Y), traversalMode, path, keepsGoing: true);
        vehiclePaths[vehicle] = path;
    }

    SceneObject Spawn(string name, Vector3 position, TraverseMode traversalMode, List<SceneObject> destinations, bool keepsGoing)
    {
        var facing = traversalMode == TraverseMode.LOOP ? MathF.Sign(destinations[1].Position.X - position.X) * 90 : 90 + SideOfRoad * 90;
        var unit = PoolManagerScript.FindPooledObject(Resources.Template($"Units/{name}"), position, Turn.Yaw(facing), (int)Side)!;
        unit.Get<AgentPathFollowScript>()!.ModifyDestination(new DestinationModifier { traversalMode = traversalMode, potentialDestinations = destinations });
        unit.Get<HealthScript>()!.SetHealthMax(UnitData.Unit(name).Health * HealthFactor);
        if (keepsGoing)
            unit.Get<AgentTankPhysicsMoveScript>()!.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceMove;

        return unit;
    }

    Steps Replace(SceneObject fallen)
    {
        yield return Seconds(RemovalDelay);
        fallen.Active = false;
        if (vehiclePaths.Remove(fallen, out var path))
            SpawnVehicle(fallen.Name, VehicleEntryPoint, path);
        else
            SpawnSoldier(fallen.Name, GetGroundPoint(RandomSource.Between(-Width, Width), SideOfRoad * (Depth + SpawnMargin)));
    }
}
