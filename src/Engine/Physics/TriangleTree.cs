namespace Engine;

/// <summary>The triangles of a model, sorted so that those near something are found quickly.</summary>
public sealed class TriangleTree
{
    const int LeafSize = 4;
    const int MaxDepth = 64;

    /// <summary>A search through the tree: it chooses the boxes to enter, and handles each triangle in them.</summary>
    internal interface ISearch
    {
        bool Enters(in Bounds box);

        /// <summary>Handles a triangle. True ends the search.</summary>
        bool Visit(in Triangle triangle, int number);
    }

    /// <summary>A leaf holds <see cref="Count"/> triangles from <see cref="First"/>; a branch has its children at <see cref="First"/> and <see cref="First"/> + 1.</summary>
    struct Node
    {
        public Bounds Bounds;
        public int First;
        public int Count;
    }

    readonly Triangle[] triangles;
    readonly Node[] nodes;
    int nodeCount = 1;

    public TriangleTree(Vertex[] vertices, ushort[] indices) : this(vertices, indices, Vector3.One) { }

    internal TriangleTree(Vertex[] vertices, ushort[] indices, Vector3 scale)
    {
        triangles = new Triangle[indices.Length / 3];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = vertices[indices[i * 3]].Position * scale;
            triangles[i] = new(corner, vertices[indices[i * 3 + 1]].Position * scale - corner,
                vertices[indices[i * 3 + 2]].Position * scale - corner);
        }

        nodes = new Node[Math.Max(1, triangles.Length * 2)];
        Split(0, 0, triangles.Length);
    }

    internal Bounds Bounds => nodes[0].Bounds;
    internal ReadOnlySpan<Triangle> Triangles => triangles;

    void Split(int index, int first, int count)
    {
        var bounds = count == 0 ? default : triangles[first].Bounds;
        foreach (ref var triangle in triangles.AsSpan(first, count))
            bounds = bounds.With(triangle.Bounds);

        nodes[index] = new() { Bounds = bounds, First = first, Count = count };
        if (count <= LeafSize)
            return;

        var size = bounds.Size;
        var axis = size.Y > size.Z ? 1 : 2;
        if (size.X > size.Y && size.X > size.Z)
            axis = 0;

        triangles.AsSpan(first, count).Sort((a, b) => a.Middle[axis].CompareTo(b.Middle[axis]));

        var children = nodeCount;
        nodeCount += 2;
        nodes[index].First = children;
        nodes[index].Count = 0;
        Split(children, first, count / 2);
        Split(children + 1, first + count / 2, count - count / 2);
    }

    internal bool Search<T>(ref T search) where T : struct, ISearch, allows ref struct
    {
        Span<int> waiting = stackalloc int[MaxDepth];
        var count = 1;
        waiting[0] = 0;
        while (count > 0)
        {
            ref var node = ref nodes[waiting[--count]];
            if (!search.Enters(node.Bounds))
                continue;

            if (node.Count == 0 && triangles.Length > 0)
            {
                waiting[count++] = node.First;
                waiting[count++] = node.First + 1;
                continue;
            }

            for (int i = node.First, end = i + node.Count; i < end; i++)
                if (search.Visit(triangles[i], i))
                    return true;
        }

        return false;
    }

    /// <summary>Whether a ray meets anything, from whichever side.</summary>
    public bool Blocks(Vector3 from, Vector3 direction, float reach)
    {
        var search = new Blocking(from, direction, reach);
        return Search(ref search);
    }

    readonly struct Blocking(Vector3 from, Vector3 direction, float reach) : ISearch
    {
        readonly BoxIntersector boxIntersector = new(from, direction, 0);

        public bool Enters(in Bounds box) => boxIntersector.Meets(box, reach + 1e-4f);

        public bool Visit(in Triangle triangle, int number) =>
            triangle.Meets(from, direction, out var distance) && distance > 0.001f && distance < reach;
    }
}
