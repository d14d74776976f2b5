namespace Kestrova.World.Shapes;

/// Tells quickly whether a ray meets any triangle of a model.
sealed class TriangleTree
{
    const int LeafSize = 4;

    readonly record struct Triangle(Vector3 Corner, Vector3 Edge1, Vector3 Edge2);

    /// A leaf holds 'Count' triangles from 'First'; a branch has its children at 'First' and 'First' + 1.
    struct Node
    {
        public Vector3 Min, Max;
        public int First, Count;
    }

    readonly Triangle[] triangles;
    readonly Node[] nodes;
    int nodeCount = 1;

    public TriangleTree(Vertex[] vertices, ushort[] indices)
    {
        triangles = new Triangle[indices.Length / 3];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = vertices[indices[i * 3]].Position;
            triangles[i] = new(
                corner, vertices[indices[i * 3 + 1]].Position - corner, vertices[indices[i * 3 + 2]].Position - corner);
        }
        nodes = new Node[Math.Max(1, triangles.Length * 2)];
        Split(0, 0, triangles.Length);
    }

    void Split(int at, int first, int count)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (corner, edge1, edge2) in triangles.AsSpan(first, count))
        {
            min = Vector3.Min(min, Vector3.Min(corner, Vector3.Min(corner + edge1, corner + edge2)));
            max = Vector3.Max(max, Vector3.Max(corner, Vector3.Max(corner + edge1, corner + edge2)));
        }
        nodes[at] = new() { Min = min, Max = max, First = first, Count = count };
        if (count <= LeafSize)
            return;

        var size = max - min;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        float Middle(Triangle triangle) => triangle.Corner[axis] * 3 + triangle.Edge1[axis] + triangle.Edge2[axis];
        triangles.AsSpan(first, count).Sort((a, b) => Middle(a).CompareTo(Middle(b)));

        var children = nodeCount;
        nodeCount += 2;
        (nodes[at].First, nodes[at].Count) = (children, 0);
        Split(children, first, count / 2);
        Split(children + 1, first + count / 2, count - count / 2);
    }

    public bool Blocks(Vector3 from, Vector3 direction, float reach)
    {
        var inverse = Vector3.One / direction;
        Span<int> waiting = stackalloc int[64];
        var count = 1;
        waiting[0] = 0;
        while (count > 0)
        {
            ref var node = ref nodes[waiting[--count]];
            if (!Meets(node, from, inverse, reach))
                continue;
            if (node.Count == 0)
            {
                waiting[count++] = node.First;
                waiting[count++] = node.First + 1;
                continue;
            }
            foreach (ref var triangle in triangles.AsSpan(node.First, node.Count))
                if (Meets(triangle, from, direction, reach))
                    return true;
        }
        return false;
    }

    static bool Meets(in Node node, Vector3 from, Vector3 inverse, float reach)
    {
        var (a, b) = ((node.Min - from) * inverse, (node.Max - from) * inverse);
        var (near, far) = (Vector3.Min(a, b), Vector3.Max(a, b));
        var enters = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        return enters <= MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, reach)) + 1e-4f;
    }

    static bool Meets(in Triangle triangle, Vector3 from, Vector3 direction, float reach)
    {
        var across = Vector3.Cross(direction, triangle.Edge2);
        var determinant = Vector3.Dot(triangle.Edge1, across);
        if (MathF.Abs(determinant) < 1e-9f)
            return false;
        var start = from - triangle.Corner;
        var u = Vector3.Dot(start, across) / determinant;
        if (u is < 0 or > 1)
            return false;
        var up = Vector3.Cross(start, triangle.Edge1);
        var v = Vector3.Dot(direction, up) / determinant;
        if (v < 0 || u + v > 1)
            return false;
        var distance = Vector3.Dot(triangle.Edge2, up) / determinant;
        return distance > .001f && distance < reach;
    }
}
