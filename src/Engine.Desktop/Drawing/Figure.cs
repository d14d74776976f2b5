namespace Engine.Desktop;

/// A person who is only a few pixels tall: one tapered block for each bone, in the colours of what it stands for. That
/// takes half the triangles and a fifth of the corners.
static class Figure
{
    readonly record struct Face(Vector3 A, Vector3 B, Vector3 C, Vertex Look)
    {
        public readonly Vector3 Middle = (A + B + C) / 3, Across = Vector3.Cross(B - A, C - A);
    }

    static readonly Vector2[] thin = [new(0, 1.15f), new(1, -.6f), new(-1, -.6f)], thick = [new(-.8f, -.8f), new(.8f, -.8f), new(.8f, .8f), new(-.8f, .8f)];

    public static MeshParts Of(MeshParts person)
    {
        var (corners, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var bone in Faces(person).GroupBy(face => face.Look.Extra >> 24))
            AddBlock([.. bone], corners, indices);
        return new([.. corners], [.. indices]);
    }

    static IEnumerable<Face> Faces(MeshParts person) =>
        person.Indices.Select(at => person.Vertices[at]).Chunk(3)
            .Select(corner => new Face(corner[0].Position, corner[1].Position, corner[2].Position, corner[0]));

    /// Along its longest side, with a cross-section of its own at each end.
    static void AddBlock(Face[] faces, List<Vertex> corners, List<ushort> indices)
    {
        var (low, high) = Bounds(faces);
        var size = high - low;
        var along = size.Y >= size.X && size.Y >= size.Z ? 1 : size.Z >= size.X ? 2 : 0;
        var (x, y) = ((along + 1) % 3, (along + 2) % 3);
        var shape = MathF.Max(size[x], size[y]) < .3f ? thin : thick;
        var (first, middle) = (corners.Count, (low + high) / 2);
        foreach (var isHigh in new[] { false, true })
        {
            var (from, to) = Bounds(faces.Where(face => face.Middle[along] > middle[along] == isHigh).DefaultIfEmpty(faces[0]));
            var (centre, half) = ((from + to) / 2, (to - from) / 2);
            foreach (var corner in shape)
            {
                var at = centre;
                at[along] = isHigh ? high[along] : low[along];
                at[x] += corner.X * half[x];
                at[y] += corner.Y * half[y];
                var outwards = Vector3.Zero;
                (outwards[x], outwards[y]) = (corner.X, corner.Y);
                outwards[along] = isHigh && shape == thick ? 1 : 0;
                corners.Add(Painted(at, Vector3.Normalize(outwards), faces));
            }
        }
        for (var i = 0; i < shape.Length; i++)
        {
            var (a, b) = (first + i, first + (i + 1) % shape.Length);
            Add(a, b, b + shape.Length);
            Add(a, b + shape.Length, a + shape.Length);
        }
        if (shape == thick)
        {
            Add(first + 4, first + 5, first + 6);
            Add(first + 4, first + 6, first + 7);
        }

        void Add(int a, int b, int c)
        {
            var (p, q, r) = (corners[a].Position, corners[b].Position, corners[c].Position);
            var faceOutwards = Vector3.Dot(Vector3.Cross(q - p, r - p), (p + q + r) / 3 - middle) > 0;
            indices.AddRange([(ushort)a, (ushort)(faceOutwards ? b : c), (ushort)(faceOutwards ? c : b)]);
        }
    }

    static (Vector3, Vector3) Bounds(IEnumerable<Face> faces)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var face in faces)
            foreach (var corner in new[] { face.A, face.B, face.C })
                (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
        return (low, high);
    }

    /// Takes its colours from the face that shows most there.
    static Vertex Painted(Vector3 at, Vector3 normal, Face[] faces) => faces.MaxBy(face =>
    {
        var facing = MathF.Max(.05f * face.Across.Length(), Vector3.Dot(face.Across, normal));
        var light = (face.Look.Extra & 255) / 255f;   // little on what others hide
        return facing * MathF.Pow(light, 6) / (.01f + Vector3.DistanceSquared(face.Middle, at));
    }).Look with { Position = at, Normal = Packed.Normal(normal) };
}
