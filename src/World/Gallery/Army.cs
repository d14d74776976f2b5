namespace Kestrova.World;

/// One side of the gallery's battle. For each unit that falls another comes from behind the houses.
sealed class Army : Component
{
    /// Metres from the middle of the town to the edge of the picture, along the road and across.
    const float Width = 46, Depth = 34, Beyond = 14;

    /// They stand more than they do in missions, or the picture would soon be empty.
    const float Toughness = 5;
    const float LieFor = 5;

    readonly List<SceneObject> yards = [], stops = [];

    public LayerType Side;

    /// 1 for those who come from the far side of the town, -1 for those from this one.
    public int Home;

    /// Where its vehicles drive up and down.
    public Vector2[] Street = [];
    public (int Count, string Unit)[] People = [], Vehicles = [];

    static Random Chance => Game.Current.Random;
    static float Any(float from, float to) => from + (to - from) * Chance.NextSingle();
    static Vector3 Land(float x, float z) => Game.Current.Drawing.Ground!.On(x, z);

    protected override void OnStarted()
    {
        for (var i = 0; i < 10; i++)
            yards.Add(Spot(Land(Any(-Width, Width), Any(-Depth, Depth))));
        var inside = Street.Where(p => MathF.Abs(p.X) < Width + Beyond && MathF.Abs(p.Y) < Depth + Beyond).ToArray();
        stops.AddRange(inside.Where((_, i) => i % 8 == 0).Select(p => Spot(Land(p.X, p.Y))));

        foreach (var name in Each(People))
            Send(name, Land(Any(-Width, Width), Home * Any(-4, Depth)), yards);
        string[] vehicles = [.. Each(Vehicles)];
        for (var i = 0; i < vehicles.Length; i++)
        {
            var at = inside[(2 * i + 1) * inside.Length / 2 / vehicles.Length];
            Send(vehicles[i], Land(at.X, at.Y), stops);
        }
        Listen(MessageManagerScript.GameObjectDiedEventList, (unit, _) =>
        {
            if (unit.Layer == (int)Side)
                StartTask(Replace(unit));
        });
    }

    SceneObject Spot(Vector3 at) => new("Spot", Owner) { Position = at };

    static IEnumerable<string> Each((int Count, string Unit)[] kinds) =>
        kinds.SelectMany(kind => Enumerable.Repeat(kind.Unit, kind.Count));

    void Send(string name, Vector3 at, List<SceneObject> to)
    {
        var unit = PoolManagerScript.FindPooledObject(Resources.Template($"Units/{name}"), at, Turn.Yaw(90 + Home * 90), (int)Side)!;
        unit.Get<AgentPathFollowScript>()!.ModifyDestination(
            new DestinationModifier { traversalMode = TraverseMode.RANDOM, potentialDestinations = to });
        unit.Get<HealthScript>()!.SetHealthMax(UnitData.Unit(name).Health * Toughness);
        if (Chance.Next(3) > 0)
            unit.Get<AgentTankPhysicsMoveScript>()!.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceMove;
    }

    Steps Replace(SceneObject fallen)
    {
        yield return Seconds(LieFor);
        fallen.Active = false;
        if (fallen.Tag == "Vehicle")
            Send(fallen.Name, stops[Chance.Next(2) * (stops.Count - 1)].Position, stops);
        else
            Send(fallen.Name, Land(Any(-Width, Width), Home * (Depth + Beyond)), yards);
    }
}
