namespace Engine.Tests;

/// <summary>A cube of one metre, to be scaled.</summary>
static class BoxMesh
{
    public static readonly Mesh Unit = new("box", [.. Corners()], [.. Faces()]);

    /// <summary>The index of a corner has a bit for each axis: 1 for X, 2 for Y, 4 for Z.</summary>
    static IEnumerable<Vertex> Corners() => Enumerable.Range(0, 8)
        .Select(i => new Vertex { Position = new Vector3(i & 1, i >> 1 & 1, i >> 2) - new Vector3(0.5f) });

    /// <summary>Two sides for each axis a; b and c are the axes along them.</summary>
    static IEnumerable<ushort> Faces()
    {
        foreach (var (a, b, c) in ((int, int, int)[])[(1, 2, 4), (2, 4, 1), (4, 1, 2)])
            foreach (var side in (int[])[0, a])
            {
                int[] face = side == 0 ? [0, c, b + c, b] : [a, a + b, a + b + c, a + c];
                foreach (var i in (int[])[0, 1, 2, 0, 2, 3])
                    yield return (ushort)face[i];
            }
    }
}
