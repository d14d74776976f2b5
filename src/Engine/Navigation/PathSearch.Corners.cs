namespace Engine;

sealed partial class PathSearch
{
    /// <summary>One side of the view from the last corner, and the patch whose gate narrowed it.</summary>
    record struct Edge(Vector2 Point, int GateIndex);

    readonly List<int> route = [];

    /// <summary>
    /// Finds the corners of the shortest way through the route's patches, with the funnel algorithm: it looks through the gates between them,
    /// and where one hides the next, its post is a corner.
    /// </summary>
    void FindCorners(Vector3 start, Vector3 end, List<Vector3> corners)
    {
        corners.Add(start);
        var eye = new Vector2(start.X, start.Z);
        var right = new Edge(eye, 0);
        var left = new Edge(eye, 0);
        for (var i = 1; i <= route.Count; i++)
        {
            var (rightPost, leftPost) = i == route.Count ? (new Vector2(end.X, end.Z), new Vector2(end.X, end.Z)) : GetGate(i);
            if (TryNarrow(ref left, right, leftPost, i, 1) && TryNarrow(ref right, left, rightPost, i, -1))
                continue;

            i = right.GateIndex;   // the search goes on from the corner
            Add(right.Point, i, corners);
            eye = right.Point;
        }

        if (corners.Count > 1 && Vector3.DistanceSquared(corners[^1], end) < 1e-4f)
            corners[^1] = end;
        else
            corners.Add(end);

        // False when this side would cross the other, which is then the corner where both start anew.
        bool TryNarrow(ref Edge side, Edge other, Vector2 point, int index, int sign)
        {
            if (Cross(eye, side.Point, point) * sign > 0)
                return true;

            if (eye == side.Point || Cross(eye, other.Point, point) * sign > 0)
            {
                side = new(point, index);
                return true;
            }

            right = other;
            left = other;
            return false;
        }
    }

    static float Cross(Vector2 eye, Vector2 a, Vector2 b) =>
        (b.X - eye.X) * (a.Y - eye.Y) - (a.X - eye.X) * (b.Y - eye.Y);

    /// <summary>The right and the left post of the way into a patch.</summary>
    (Vector2 Right, Vector2 Left) GetGate(int index)
    {
        const float PostInset = 0.01f;
        var link = mesh.Patches[route[index - 1]].Links[nodes[route[index]].Link];
        var low = link.Point(link.Low + PostInset);
        var high = link.Point(link.High - PostInset);
        return IsBeyond(route[index], link) == link.AlongX ? (low, high) : (high, low);
    }

    bool IsBeyond(int patch, Link link)
    {
        ref var p = ref mesh.Patches[patch];
        return link.AlongX
            ? mesh.Grid.MinZ + p.Z * WalkableGrid.CellSize >= link.EdgePosition - 1e-3f
            : mesh.Grid.MinX + p.X * WalkableGrid.CellSize >= link.EdgePosition - 1e-3f;
    }

    /// <summary>A corner lies between two patches: it is put just inside the one that goes on past it.</summary>
    void Add(Vector2 corner, int index, List<Vector3> corners)
    {
        index = Math.Min(index, route.Count - 1);
        var patch = route[index];
        if (index > 0)
        {
            var link = mesh.Patches[route[index - 1]].Links[nodes[route[index]].Link];
            var along = link.AlongX ? corner.X : corner.Y;
            var past = link.Point(along - link.Low < link.High - along ? link.Low - 0.02f : link.High + 0.02f);
            if (mesh.DistanceSquaredTo(route[index - 1], new(past.X, 0, past.Y)) < 1e-5f)
                patch = route[index - 1];
        }

        var point = mesh.GetNearestPointIn(patch, new(corner.X, 0, corner.Y));
        if (Vector3.DistanceSquared(corners[^1], point) > 1e-3f)
            corners.Add(point);
    }
}
