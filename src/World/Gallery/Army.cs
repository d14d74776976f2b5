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

    const int YardCount = 40;

    /// <summary>Units have this many times their usual health, or the picture would soon be empty.</summary>
    const float HealthFactor = 5;

    const float RemovalDelay = 5;

    readonly List<SceneObject> yards = [];
    readonly Dictionary<SceneObject, List<SceneObject>> wayOf = [];

    public LayerType Side;

    /// <summary>1 for those who come from the far side of the town, -1 for those from this one.</summary>
    public int Home;

    /// <summary>One for each vehicle, which begins at its first point and goes round; those that come later come from the gate.</summary>
    public Vector2[][] Ways = [];
    public Vector2 Gate;
    public (int Count, string Unit)[] People = [];
    public (int Count, string Unit)[] Vehicles = [];

    static Random RandomSource => Game.Current.Random;
    static Vector3 Land(float x, float z) => Game.Current.Drawing.Ground!.PointAt(x, z);

    protected override void OnStarted()
    {
        for (var i = 0; i < YardCount; i++)
            yards.Add(CreateWaypoint(OnOwnSide()));

        foreach (var name in Each(People))
            March(name, OnOwnSide());

        foreach (var (name, path) in Each(Vehicles).Zip(Ways))
            Drive(name, path[0], [.. path.Select(point => CreateWaypoint(Land(point.X, point.Y)))]);

        Listen(MessageManagerScript.GameObjectDiedEventList, (unit, _) =>
        {
            if (unit.Layer == (int)Side)
                StartTask(Replace(unit));
        });
    }

    SceneObject CreateWaypoint(Vector3 position) => new("Spot", Owner) { Position = position };

    static IEnumerable<string> Each((int Count, string Unit)[] kinds) =>
        kinds.SelectMany(kind => Enumerable.Repeat(kind.Unit, kind.Count));

    Vector3 OnOwnSide() => Land(RandomSource.Between(-Width, Width), Home * RandomSource.Between(KerbDistance, Depth));

    void March(string name, Vector3 from) => Spawn(name, from, TraverseMode.RANDOM, yards, keepsGoing: RandomSource.Next(3) > 0);

    void Drive(string name, Vector2 from, List<SceneObject> path) =>
        wayOf[Spawn(name, Land(from.X, from.Y), path.Count > 1 ? TraverseMode.LOOP : TraverseMode.PATH, path, keepsGoing: true)] = path;

    SceneObject Spawn(string name, Vector3 position, TraverseMode traversalMode, List<SceneObject> destinations, bool keepsGoing)
    {
        var facing = traversalMode == TraverseMode.LOOP ? MathF.Sign(destinations[1].Position.X - position.X) * 90 : 90 + Home * 90;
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
        if (wayOf.Remove(fallen, out var path))
            Drive(fallen.Name, Gate, path);
        else
            March(fallen.Name, Land(RandomSource.Between(-Width, Width), Home * (Depth + SpawnMargin)));
    }
}
