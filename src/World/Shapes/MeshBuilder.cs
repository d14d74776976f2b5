namespace Kestrova.World.Shapes;

/// <summary>
/// Builds a model from parts. Every face knows the centre of its part and turns away from it, so that the order of
/// its corners never matters. Lengths are metres; models look along +Z and stand on Y = 0.
/// </summary>
public sealed partial class MeshBuilder
{
    /// <summary>The light of a corner that sees the whole sky, until <see cref="Occlusion"/> measures it.</summary>
    const uint OpenSky = 255;

    readonly List<Vertex> vertices = [];
    readonly List<ushort> indices = [];
    readonly Random random = new(1);

    uint colour = 0x808080;
    Surface surface;
    float heat = 0.3f;
    float glow;
    Bone bone;
    int shadowIndexCount = -1;
    Matrix4x4 partTransform = Matrix4x4.Identity;

    /// <summary>The faces of one part differ in brightness by up to this share.</summary>
    public float BrightnessVariation = 0.04f;

    /// <summary>What the next parts are made of. Heat runs from 0 (cold) to 1 (running engine), glow from 0 to 1 (lamp).</summary>
    public MeshBuilder SetMaterial(uint colour, Surface surface = Surface.Paint, float heat = 0.3f, float glow = 0)
    {
        this.colour = colour;
        this.surface = surface;
        this.heat = heat;
        this.glow = glow;
        return this;
    }

    /// <summary>The next parts move with this bone.</summary>
    public MeshBuilder Follow(Bone bone)
    {
        this.bone = bone;
        return this;
    }

    /// <summary>Puts the next parts elsewhere.</summary>
    public MeshBuilder At(float x, float y, float z, float yaw = 0) =>
        At(Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw)) * Matrix4x4.CreateTranslation(x, y, z));

    public MeshBuilder At(Matrix4x4 place)
    {
        this.partTransform = place;
        return this;
    }

    public MeshBuilder AtOrigin() => At(Matrix4x4.Identity);

    /// <summary>Builds something in a place of its own, relative to the present one.</summary>
    public MeshBuilder AddTransformed(Matrix4x4 local, Action<MeshBuilder> build)
    {
        var before = partTransform;
        partTransform = local * before;
        build(this);
        partTransform = before;
        return this;
    }

    /// <summary>Parts that are added from here on are too small to cast a shadow.</summary>
    public MeshBuilder BeginPartsWithoutShadow()
    {
        shadowIndexCount = indices.Count;
        return this;
    }

    public MeshBuilder WithoutShadow()
    {
        shadowIndexCount = 0;
        return this;
    }

    /// <summary>A flat face with any number of corners. It looks away from the given point.</summary>
    public MeshBuilder AddFaceAwayFrom(Vector3 awayFrom, params ReadOnlySpan<Vector3> corners)
    {
        var normal = NormalOf(corners);
        if (normal.LengthSquared() < 1e-12f)
            return this;

        normal = Vector3.Normalize(normal);
        var middle = Vector3.Zero;
        foreach (var corner in corners)
            middle += corner;

        var inwards = Vector3.Dot(normal, middle / corners.Length - awayFrom) < 0;
        normal = Vector3.Normalize(Vector3.TransformNormal(inwards ? -normal : normal, partTransform));

        var colour = GetColour(1 + (random.NextSingle() - 0.5f) * 2 * BrightnessVariation);
        var first = vertices.Count;
        foreach (var corner in corners)
            Add(corner, normal, colour);

        AddFan(first, corners.Length, inwards);
        return this;
    }

    /// <summary>A face that belongs to a round body: each corner has its own normal and may have its own brightness.</summary>
    public MeshBuilder AddCurvedFace(
        ReadOnlySpan<Vector3> corners, ReadOnlySpan<Vector3> normals, ReadOnlySpan<float> brightness = default)
    {
        var normal = NormalOf(corners);
        if (normal.LengthSquared() < 1e-14f)
            return this;

        var outwards = Vector3.Zero;
        foreach (var cornerNormal in normals)
            outwards += cornerNormal;

        var first = vertices.Count;
        for (var i = 0; i < corners.Length; i++)
            Add(corners[i], Vector3.Normalize(Vector3.TransformNormal(normals[i], partTransform)),
                GetColour(brightness.IsEmpty ? 1 : brightness[i]));

        AddFan(first, corners.Length, Vector3.Dot(normal, outwards) < 0);
        return this;
    }

    /// <summary>A triangle of another model, as it stands there, made darker.</summary>
    public MeshBuilder CopyTriangle(Vertex a, Vertex b, Vertex c, float brightness = 1)
    {
        var first = vertices.Count;
        foreach (var corner in new[] { a, b, c })
            vertices.Add(Darken(corner, brightness));

        AddFan(first, 3, isReversed: false);
        return this;
    }

    /// <summary>A flat face that looks like a part of another model, made darker. It looks away from the given point.</summary>
    public MeshBuilder AddFaceLike(Vertex sample, Vector3 awayFrom, float brightness, params ReadOnlySpan<Vector3> corners)
    {
        var first = vertices.Count;
        AddFaceAwayFrom(awayFrom, corners);
        var darkened = Darken(sample, brightness);
        foreach (ref var vertex in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices)[first..])
        {
            vertex.ColourAndHeat = darkened.ColourAndHeat;
            vertex.OcclusionSurfaceGlowBone = darkened.OcclusionSurfaceGlowBone;
        }

        return this;
    }

    static Vertex Darken(Vertex corner, float brightness) => corner with
    {
        // The inner call turns the vertex's colour back into 0xRRGGBB.
        ColourAndHeat = Packed.Colour(Packed.Colour(corner.ColourAndHeat), brightness) | corner.ColourAndHeat & 0xff000000,
    };

    /// <summary>Recolours the four corners just added: the upper two, and the lower two.</summary>
    public MeshBuilder Fade(uint low, uint high)
    {
        var last = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices)[^4..];
        var bottom = float.MaxValue;
        var top = float.MinValue;
        foreach (var vertex in last)
        {
            bottom = MathF.Min(bottom, vertex.Position.Y);
            top = MathF.Max(top, vertex.Position.Y);
        }

        foreach (ref var vertex in last)
        {
            var rgb = vertex.Position.Y > (bottom + top) / 2 ? high : low;
            vertex.ColourAndHeat = vertex.ColourAndHeat & 0xff000000 | Packed.Colour(rgb);
        }

        return this;
    }

    /// <summary>Covers all faces with snow that look up and aren't steep.</summary>
    public MeshBuilder CoverWithSnow()
    {
        const float MinNormalY = 0.62f;
        foreach (ref var vertex in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices))
            if (Packed.UnpackNormal(vertex.Normal).Y > MinNormalY)
            {
                vertex.ColourAndHeat = Packed.Colour(0xeef2f6) | Packed.Byte(0.2f) << 24;
                vertex.OcclusionSurfaceGlowBone = vertex.OcclusionSurfaceGlowBone & ~0xff00u | (uint)Surface.Snow << 8;
            }

        return this;
    }

    /// <summary>Returns the mesh, ready to draw. Works out how much light each corner gets from the open sky.</summary>
    public MeshData Bake(Occlusion occlusion)
    {
        var made = vertices.ToArray();
        var madeIndices = indices.ToArray();
        occlusion.Bake(made, madeIndices);
        return CreateMeshData(made, madeIndices);
    }

    public MeshData Bake() => CreateMeshData(vertices.ToArray(), indices.ToArray());

    MeshData CreateMeshData(Vertex[] made, ushort[] order) =>
        new(made, order) { ShadowIndexCount = shadowIndexCount < 0 ? order.Length : shadowIndexCount };

    static Vector3 NormalOf(ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Zero;
        for (var i = 2; i < corners.Length; i++)
            normal += Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);

        return normal;
    }

    uint GetColour(float brightness) => Packed.Colour(colour, brightness) | Packed.Byte(heat) << 24;

    void Add(Vector3 corner, Vector3 normal, uint colour) => vertices.Add(new()
    {
        Position = Vector3.Transform(corner, partTransform),
        Normal = Packed.Normal(normal),
        ColourAndHeat = colour,
        OcclusionSurfaceGlowBone = OpenSky | (uint)surface << 8 | Packed.Byte(glow) << 16 | (uint)bone << 24,
    });

    void AddFan(int first, int count, bool isReversed)
    {
        if (first + count > ushort.MaxValue)
            throw new InvalidOperationException("A model has too many corners; split it.");

        for (var i = 2; i < count; i++)
        {
            indices.Add((ushort)first);
            indices.Add((ushort)(first + (isReversed ? i : i - 1)));
            indices.Add((ushort)(first + (isReversed ? i - 1 : i)));
        }
    }
}
