namespace Kestrova.World.Shapes;

public sealed partial class MeshBuilder
{
    /// <summary>A box that stands on (x, y, z). Its top may be scaled and shifted.</summary>
    public MeshBuilder Box(
        float x, float y, float z, float width, float height, float depth,
        float topWidthFactor = 1, float topDepthFactor = 1, float shiftX = 0, float shiftZ = 0,
        bool hasTop = true, bool hasBottom = false)
    {
        Vector3 Corner(int sideX, int sideZ) =>
            new(x + sideX * width / 2, y, z + sideZ * depth / 2);
        Vector3 Above(int sideX, int sideZ) => new(
            x + sideX * width / 2 * topWidthFactor + shiftX, y + height, z + sideZ * depth / 2 * topDepthFactor + shiftZ);

        var centre = new Vector3(x + shiftX / 2, y + height / 2, z + shiftZ / 2);
        if (hasTop)
            AddFaceAwayFrom(centre, Above(-1, -1), Above(1, -1), Above(1, 1), Above(-1, 1));

        AddFaceAwayFrom(centre, Corner(-1, -1), Corner(1, -1), Above(1, -1), Above(-1, -1));
        AddFaceAwayFrom(centre, Corner(-1, 1), Corner(1, 1), Above(1, 1), Above(-1, 1));
        AddFaceAwayFrom(centre, Corner(-1, -1), Corner(-1, 1), Above(-1, 1), Above(-1, -1));
        AddFaceAwayFrom(centre, Corner(1, -1), Corner(1, 1), Above(1, 1), Above(1, -1));
        if (hasBottom)
            AddFaceAwayFrom(centre, Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1));

        return this;
    }

    /// <summary>The same box on the right and, mirrored, on the left.</summary>
    public MeshBuilder MirroredBoxes(
        float x, float y, float z, float width, float height, float depth,
        float topWidthFactor = 1, float topDepthFactor = 1, float shiftX = 0, float shiftZ = 0, bool hasBottom = false)
    {
        foreach (var side in Sides.Both)
            Box(side * x, y, z, width, height, depth, topWidthFactor, topDepthFactor, side * shiftX, shiftZ, hasBottom: hasBottom);

        return this;
    }

    /// <summary>A body from its outline seen from the side, going round; each point has its own half width.</summary>
    public MeshBuilder ExtrudeOutline(float x, params ReadOnlySpan<(float Z, float Y, float HalfWidth)> outline)
    {
        var centre = Vector3.Zero;
        foreach (var (z, y, _) in outline)
            centre += new Vector3(x, y, z) / outline.Length;

        Span<Vector3> left = stackalloc Vector3[outline.Length];
        Span<Vector3> right = stackalloc Vector3[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var (z, y, halfWidth) = outline[i];
            left[i] = new(x + halfWidth, y, z);   // models look along +Z, so +X is on their left
            right[i] = new(x - halfWidth, y, z);
        }

        for (var i = 0; i < outline.Length; i++)
        {
            var next = (i + 1) % outline.Length;
            AddFaceAwayFrom(centre, left[i], right[i], right[next], left[next]);
        }

        return AddFaceAwayFrom(centre, right).AddFaceAwayFrom(centre, left);
    }

    /// <summary>A tube, rod or cone between two points.</summary>
    public MeshBuilder Cylinder(
        Vector3 from, Vector3 to, float radius, float endRadius, int sides = 6, bool caps = true, bool smooth = false)
    {
        var along = Vector3.Normalize(to - from);
        var across = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var other = Vector3.Cross(along, across);
        var centre = (from + to) / 2;
        Vector3 Around(int i) => across * MathF.Cos(i * MathF.Tau / sides) + other * MathF.Sin(i * MathF.Tau / sides);

        for (var i = 0; i < sides; i++)
        {
            var a = Around(i);
            var b = Around(i + 1);
            Span<Vector3> corners = [from + a * radius, from + b * radius, to + b * endRadius, to + a * endRadius];
            if (smooth)
                AddCurvedFace(corners, [a, b, b, a]);
            else
                AddFaceAwayFrom(centre, corners);
        }

        if (caps && endRadius > 0.01f)
            AddDisc(to, endRadius);

        if (caps && radius > 0.01f)
            AddDisc(from, radius);

        return this;

        void AddDisc(Vector3 middle, float size)
        {
            Span<Vector3> rim = stackalloc Vector3[sides];
            for (var i = 0; i < sides; i++)
                rim[i] = middle + Around(i) * size;

            AddFaceAwayFrom(centre, rim);
        }
    }

    /// <summary>A ball, or a lump with a rough surface: rocks, rubble, leaves.</summary>
    public MeshBuilder Blob(
        Vector3 centre, Vector3 radius, int sides = 6, int rings = 3, float roughness = 0.2f, int seed = 1,
        bool smooth = false)
    {
        var random = new Random(seed);
        var points = new Vector3[rings + 1, sides];
        for (var ring = 0; ring <= rings; ring++)
            for (var i = 0; i < sides; i++)
            {
                var turn = (i + (ring & 1) * 0.5f) * MathF.Tau / sides;
                var rise = ring * MathF.PI / rings - MathF.PI / 2;
                var reach = 1 + (random.NextSingle() - 0.5f) * 2 * roughness;
                if (ring == 0 || ring == rings)
                    reach = 1;

                points[ring, i] = radius * reach * new Vector3(
                    MathF.Cos(turn) * MathF.Cos(rise), MathF.Sin(rise), MathF.Sin(turn) * MathF.Cos(rise));
            }

        for (var ring = 0; ring < rings; ring++)
            for (var i = 0; i < sides; i++)
            {
                var next = (i + 1) % sides;
                var a = points[ring, i];
                var b = points[ring, next];
                var c = points[ring + 1, next];
                var d = points[ring + 1, i];
                if (smooth)
                    AddCurvedFace([centre + a, centre + b, centre + c, centre + d], [a, b, c, d]);
                else
                    AddFaceAwayFrom(centre, centre + a, centre + b, centre + d).AddFaceAwayFrom(centre, centre + b, centre + c, centre + d);
            }

        return this;
    }
}
