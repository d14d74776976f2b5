namespace Engine;

/// <summary>Looks for the shortest way from patch to patch.</summary>
sealed partial class PathSearch(NavMesh mesh)
{
    struct Node
    {
        public float Cost;
        public Vector2 Position;
        public int Previous;
        public int Link;
        public int SearchNumber;
        public bool IsDone;
    }

    /// <summary>Prefers what leads towards the goal: a third less to look at, for ways that are 0.3 % longer.</summary>
    const float GoalBias = 1.1f;

    readonly PriorityQueue<int, float> open = new();
    Node[] nodes = [];
    int searchNumber;

    /// <summary>Patches looked at so far. They limit the searches of a frame, since a limit of time would let the same game differ between machines.</summary>
    public int Work;

    public void Find(Vector3 from, Vector3 to, uint areas, NavPath path)
    {
        path.cornerList.Clear();
        path.Status = PathStatus.Invalid;
        var first = mesh.FindNearest(from, mesh.Reach, areas, out var start);

        // On land the goal may lie where this agent can't go. The way then ends as near as it gets.
        var goalAreas = areas == Navigation.SeaAreaMask ? areas : Navigation.LandAreas;
        var last = mesh.FindNearest(to, mesh.Reach, goalAreas, out var goal);
        Work++;
        if (first < 0 || last < 0)
            return;

        path.Status = PathStatus.Complete;
        var island = mesh.IslandOf(first);
        if (island != mesh.IslandOf(last))
        {
            path.Status = PathStatus.Partial;
            last = mesh.FindNearest(to, float.PositiveInfinity, areas, out goal, island);
        }

        var reached = SearchPatches(first, last, start, goal, areas);
        if (reached != last)
        {
            path.Status = PathStatus.Partial;
            goal = mesh.GetNearestPointIn(reached, goal);
        }

        route.Clear();
        for (var patch = reached; patch >= 0; patch = nodes[patch].Previous)
            route.Add(patch);

        route.Reverse();
        FindCorners(start, goal, path.cornerList);
    }

    /// <summary>Looks for the goal with A*. Returns its patch, or the reached patch nearest to it.</summary>
    int SearchPatches(int first, int last, Vector3 start, Vector3 goal, uint areas)
    {
        if (nodes.Length < mesh.Patches.Length)
            nodes = new Node[mesh.Patches.Length];

        searchNumber++;
        open.Clear();
        var end = new Vector2(goal.X, goal.Z);
        nodes[first] = new() { Position = new(start.X, start.Z), Previous = -1, SearchNumber = searchNumber };
        open.Enqueue(first, 0);
        while (open.TryDequeue(out var current, out _))
        {
            ref var node = ref nodes[current];
            if (node.IsDone)
                continue;

            node.IsDone = true;
            Work++;
            if (current == last)
                return last;

            ref var patch = ref mesh.Patches[current];
            for (var i = 0; i < patch.Links.Length; i++)
            {
                ref var link = ref patch.Links[i];
                ref var next = ref nodes[link.To];
                if ((next.SearchNumber == searchNumber && next.IsDone) || (areas >> link.AreaKind & 1) == 0)
                    continue;

                var point = link.FindCrossingPoint(node.Position, end);
                var sum = node.Cost + Vector2.Distance(node.Position, point);
                if (next.SearchNumber == searchNumber && next.Cost <= sum)
                    continue;

                next = new() { Cost = sum, Position = point, Previous = current, Link = i, SearchNumber = searchNumber };
                open.Enqueue(link.To, sum + GoalBias * Vector2.Distance(point, end));
            }
        }

        return FindNearestReached(goal);
    }

    int FindNearestReached(Vector3 goal)
    {
        var nearest = -1;
        var distanceSquared = float.PositiveInfinity;
        for (var i = 0; i < nodes.Length; i++)
        {
            if (nodes[i].SearchNumber != searchNumber)
                continue;

            var height = mesh.Patches[i].Height - goal.Y;
            var newDistanceSquared = mesh.DistanceSquaredTo(i, goal) + height * height;
            if (newDistanceSquared < distanceSquared)
            {
                nearest = i;
                distanceSquared = newDistanceSquared;
            }
        }

        return nearest;
    }
}
