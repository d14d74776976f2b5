namespace Engine;

/// <summary>The walkers of one game and their map. Game code asks it through the class Navigation.</summary>
public sealed partial class NavigationWorld
{
    /// <summary>Patches that the path searches of one frame may look at.</summary>
    const int MaxWorkPerFrame = 4000;

    readonly Game game;
    readonly Crowd crowd;
    NavMesh? personMesh;
    NavMesh? vehicleMesh;
    PathSearch? personSearch;
    PathSearch? vehicleSearch;

    internal NavigationWorld(Game game)
    {
        this.game = game;
        crowd = new(this);
    }

    internal int SearchCount;

    internal NavMesh PersonMesh => personMesh ??= BuildMesh(clearanceCells: 1);
    internal NavMesh VehicleMesh => vehicleMesh ??= BuildMesh(clearanceCells: 4);
    PathSearch PersonSearch => personSearch ??= new(PersonMesh);
    PathSearch VehicleSearch => vehicleSearch ??= new(VehicleMesh);

    internal NavMesh MeshFor(NavAgent agent) => agent.IsVehicle ? VehicleMesh : PersonMesh;

    internal void Add(NavAgent agent) => crowd.Add(agent);
    internal void Remove(NavAgent agent) => crowd.Remove(agent);

    internal void Step()
    {
        if (grid != null)
            UpdateMap();
        else if (game.Physics.Ground != null)
            _ = (PersonMesh, VehicleMesh);   // builds them while the scene begins, not when the first walker asks in the middle of a fight

        if (crowd.Count > 0)
            crowd.Step(Time.Delta);
    }

    /// <summary>Plans for waiting agents, in turn, as far as the frame's work goes.</summary>
    internal void PlanSome(List<NavAgent> agents, ref int lastPlannedIndex)
    {
        var before = Work;
        for (var i = 0; i < agents.Count && Work - before < MaxWorkPerFrame; i++)
        {
            lastPlannedIndex = (lastPlannedIndex + 1) % agents.Count;
            if (agents[lastPlannedIndex].NeedsPath)
                Plan(agents[lastPlannedIndex]);
        }
    }

    int Work => (personSearch?.Work ?? 0) + (vehicleSearch?.Work ?? 0);

    internal void Plan(NavAgent agent)
    {
        Plan(agent.Position, agent.Destination, agent.IsVehicle, agent.Areas, agent.plannedPath);
        agent.BeginPath();
    }

    internal void Plan(Vector3 from, Vector3 to, bool isVehicle, uint areas, NavPath path)
    {
        var search = isVehicle ? VehicleSearch : PersonSearch;
        SearchCount++;
        search.Find(from, to, areas, path);
    }

    NavMesh BuildMesh(int clearanceCells)
    {
        var mesh = new NavMesh(grid ?? BuildMap(), clearanceCells);
        mesh.Build();
        return mesh;
    }
}
