namespace Engine.Desktop;

/// A person who is only a few pixels tall: one tapered block for each bone, in the colours of what it stands for. That
/// takes half the triangles and a fifth of the corners.
sealed class Figure
{
    /// Square metres, doubled: smaller faces don't show.
    const float Speck = .025f;

    readonly record struct Face(Vector3 A, Vector3 B, Vector3 C, Vertex Look)
    {
        public readonly Vector3 Middle = (A + B + C) / 3, Across = Vector3.Cross(B - A, C - A);
    }

    /// Cross-sections of limbs and of all else.
    static readonly Vector2[] thin = [new(0, 1.15f), new(1, -.6f), new(-1, -.6f)],
        thick = [new(-.8f, -.8f), new(.8f, -.8f), new(.8f, .8f), new(-.8f, .8f)];

    readonly List<Vertex> corners = [];
    readonly List<ushort> indices = [];

    public static MeshParts Of(MeshParts person)
    {
        var figure = new Figure();
        var faces = person.Indices.Select(at => person.Vertices[at]).Chunk(3)
            .Select(corner => new Face(corner[0].Position, corner[1].Position, corner[2].Position, corner[0]))
            .Where(face => face.Across.Length() > Speck);
        foreach (var bone in faces.GroupBy(face => face.Look.Extra >> 24))
            figure.AddBlock([.. bone]);
        return new([.. figure.corners], [.. figure.indices]);
    }

    /// Along the longest side of what it stands for, with a cross-section of its own at each end.
    void AddBlock(Face[] faces)
    {
        var (low, high) = Bounds(faces);
        var (size, middle) = (high - low, (low + high) / 2);
        var along = size.Y >= size.X && size.Y >= size.Z ? 1 : size.Z >= size.X ? 2 : 0;
        var shape = MathF.Max(size[(along + 1) % 3], size[(along + 2) % 3]) < .3f ? thin : thick;

        var first = corners.Count;
        AddEnd(faces, shape, along, low[along], [.. faces.Where(face => face.Middle[along] <= middle[along])]);
        AddEnd(faces, shape, along, high[along], [.. faces.Where(face => face.Middle[along] > middle[along])]);
        for (int i = 0, count = shape.Length; i < count; i++)
        {
            var (a, b) = (first + i, first + (i + 1) % count);
            AddTriangle(a, b, b + count, middle);
            AddTriangle(a, b + count, a + count, middle);
        }
        for (var i = 2; i < shape.Length && shape == thick; i++)
            AddTriangle(first + 4, first + 3 + i, first + 4 + i, middle);
    }

    void AddEnd(Face[] faces, Vector2[] shape, int along, float place, Face[] near)
    {
        var (low, high) = Bounds(near.Length > 0 ? near : faces);
        var (x, y) = ((along + 1) % 3, (along + 2) % 3);
        foreach (var corner in shape)
        {
            var (at, outwards) = ((low + high) / 2, Vector3.Zero);
            at[along] = place;
            at[x] += corner.X * (high - low)[x] / 2;
            at[y] += corner.Y * (high - low)[y] / 2;
            (outwards[x], outwards[y], outwards[along]) = (corner.X, corner.Y, shape == thick && place > 1 ? 2 : 0);
            corners.Add(Painted(at, Vector3.Normalize(outwards), faces));
        }
    }

    void AddTriangle(int a, int b, int c, Vector3 middle)
    {
        var (p, q, r) = (corners[a].Position, corners[b].Position, corners[c].Position);
        var isTurned = Vector3.Dot(Vector3.Cross(q - p, r - p), (p + q + r) / 3 - middle) < 0;
        indices.AddRange([(ushort)a, (ushort)(isTurned ? c : b), (ushort)(isTurned ? b : c)]);
    }

    static (Vector3, Vector3) Bounds(Face[] faces)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var face in faces)
            (low, high) = (Vector3.Min(low, Vector3.Min(face.A, Vector3.Min(face.B, face.C))),
                Vector3.Max(high, Vector3.Max(face.A, Vector3.Max(face.B, face.C))));
        return (low, high);
    }

    /// Takes its colours from the face that shows most there.
    static Vertex Painted(Vector3 at, Vector3 normal, Face[] faces) => faces.MaxBy(face =>
    {
        var facing = MathF.Max(.05f * face.Across.Length(), Vector3.Dot(face.Across, normal));
        var light = (face.Look.Extra & 255) / 255f;   // little on what others hide
        return facing * light * light * light / (.01f + Vector3.DistanceSquared(face.Middle, at));
    }).Look with { Position = at, Normal = Packed.Normal(normal) };
}
