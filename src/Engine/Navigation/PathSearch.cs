namespace Engine;

/// Looks for the cheapest way from patch to patch.
sealed partial class PathSearch(NavMesh mesh, float[] costs)
{
    struct Node
    {
        public float Cost;
        public Vector2 At;
        public int From, Link, Search;
        public bool IsDone;
    }

    readonly PriorityQueue<int, float> open = new();
    Node[] nodes = [];
    int search;

    /// Patches looked at since it was set to 0: what limits a frame's searches alike on every machine.
    public int Work;

    public void Find(Vector3 from, Vector3 to, uint areas, NavPath path)
    {
        path.corners.Clear();
        path.Status = PathStatus.Invalid;
        var first = mesh.Nearest(from, mesh.Reach, areas, out var start);
        var last = mesh.Nearest(to, mesh.Reach, Navigation.AllAreas, out var goal);
        Work++;
        if (first < 0 || last < 0)
            return;
        path.Status = PathStatus.Complete;
        if (mesh.IslandOf(first) is var island && island != mesh.IslandOf(last))
        {
            path.Status = PathStatus.Partial;
            last = mesh.Nearest(to, float.PositiveInfinity, areas, out goal, island);
        }
        var reached = Spread(first, last, start, goal, areas);
        if (reached != last)
        {
            path.Status = PathStatus.Partial;
            goal = mesh.Inside(reached, goal);
        }
        way.Clear();
        for (var patch = reached; patch >= 0; patch = nodes[patch].From)
            way.Add(patch);
        way.Reverse();
        Pull(start, goal, path.corners);
    }

    /// Goes on until it reaches the goal, or all that can be reached; then the nearest patch to the goal is the answer.
    int Spread(int first, int last, Vector3 start, Vector3 goal, uint areas)
    {
        if (nodes.Length < mesh.Patches.Length)
            nodes = new Node[mesh.Patches.Length];
        search++;
        open.Clear();
        var end = new Vector2(goal.X, goal.Z);
        nodes[first] = new() { At = new(start.X, start.Z), From = -1, Search = search };
        open.Enqueue(first, 0);
        var (nearest, distance) = (first, float.PositiveInfinity);
        while (open.TryDequeue(out var at, out _))
        {
            ref var node = ref nodes[at];
            if (node.IsDone)
                continue;
            node.IsDone = true;
            Work++;
            if (at == last)
                return last;
            ref var patch = ref mesh.Patches[at];
            if (mesh.DistanceTo(at, goal) + MathF.Pow(patch.Height - goal.Y, 2) is var away && away < distance)
                (nearest, distance) = (at, away);
            var cost = costs[patch.Area];
            for (var i = 0; i < patch.Links.Length; i++)
            {
                ref var link = ref patch.Links[i];
                ref var next = ref nodes[link.To];
                if (next.Search == search && next.IsDone || (areas >> mesh.Patches[link.To].Area & 1) == 0)
                    continue;
                var point = link.Cross(node.At, end);
                var sum = node.Cost + Vector2.Distance(node.At, point) * cost;
                if (next.Search == search && next.Cost <= sum)
                    continue;
                next = new() { Cost = sum, At = point, From = at, Link = i, Search = search };
                open.Enqueue(link.To, sum + Vector2.Distance(point, end));
            }
        }
        return nearest;
    }
}
