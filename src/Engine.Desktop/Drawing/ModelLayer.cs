using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws all models of a kind in one call, wherever they stand.</summary>
sealed class ModelLayer(GL gl) : IDisposable
{
    /// <summary>Up to this scale, meshes of low detail will do.</summary>
    const float MaxLowDetailPixelsPerMetre = 28;

    /// <summary>A mesh without a low detail of its own has the same buffer twice.</summary>
    readonly Dictionary<Mesh, (MeshBuffer Full, MeshBuffer LowDetail)> buffers = [];
    readonly PoseTexture poses = new(gl);

    /// <summary>Draws what can be seen, or what throws a shadow there.</summary>
    public void Draw(in InterpolatedScene scene, in Frustum frustum, ModelMotion motion, ModelShader shader, float pixelsPerMetre = float.MaxValue,
        bool shadows = false)
    {
        var isLowDetail = shadows || pixelsPerMetre < MaxLowDetailPixelsPerMetre;
        foreach (var (full, lowDetail) in buffers.Values)
        {
            full.Instances.Clear();
            lowDetail.Instances.Clear();
        }

        foreach (var model in scene.Drawing.Models)
            if (model.Mesh is { } mesh && model.Moves == (motion == ModelMotion.Moving) && (model.CastsShadow || !shadows))
            {
                if (!buffers.ContainsKey(mesh))
                    AddAll(scene.Drawing.Models);

                AddInstance(model, mesh, (isLowDetail ? buffers[mesh].LowDetail : buffers[mesh].Full).Instances, scene.Interpolation, frustum);
            }

        poses.Bind(scene.Drawing.Poses);
        foreach (var bones in (ReadOnlySpan<bool>)[false, true])
        {
            shader.Use(bones);
            foreach (var (mesh, (full, lowDetail)) in buffers)
                if (mesh.HasBones == bones)
                    (isLowDetail ? lowDetail : full).Draw(shadows);
        }
    }

    /// <summary>Draws a speck that nobody sees, with and without bones, so that the driver builds the shader.</summary>
    public void WarmUp(ModelShader shader)
    {
        using var speck = new MeshBuffer(gl, new([default], [0, 0, 0]));
        speck.Instances.Add(default);
        foreach (var bones in new[] { false, true })
        {
            shader.Use(bones);
            speck.Draw();
        }
    }

    /// <summary>Makes the meshes of a new scene together, which takes all cores.</summary>
    void AddAll(IReadOnlyList<Model> models)
    {
        var missing = models.Select(model => model.Mesh).OfType<Mesh>().Where(mesh => !buffers.ContainsKey(mesh))
            .Distinct().ToArray();
        Mesh.Make(missing);
        foreach (var mesh in missing)
        {
            var full = new MeshBuffer(gl, mesh.Data);
            buffers[mesh] = (full, mesh.LowDetailData == mesh.Data ? full : new(gl, mesh.LowDetailData));
        }
    }

    static void AddInstance(Model model, Mesh mesh, List<Instance> instances, float interpolation, in Frustum frustum)
    {
        var transform = model.Moves ? Interpolate(model.PreviousTransform, model.Transform, interpolation) : model.Transform;
        var scale = new Vector3(transform.M11, transform.M12, transform.M13).Length();
        // The last column isn't needed for a place, so it takes the pattern's offset to the shader.
        transform.M14 = model.PatternOffset.X % 1;
        transform.M24 = model.PatternOffset.Y % 1;
        if (frustum.Sees(transform.Translation, mesh.Radius * scale))
            instances.Add(new()
            {
                Transform = transform, PoseIndex = model.PoseIndex, Tint = model.Tint, Burnt = model.Burnt, Heat = model.Heat,
            });
    }

    /// <summary>A place between two frames. It keeps its size: rotors would shrink in a plain mean of two turns.</summary>
    static Matrix4x4 Interpolate(in Matrix4x4 previous, in Matrix4x4 current, float interpolation)
    {
        var transform = Matrix4x4.Lerp(previous, current, interpolation);
        transform.X = MatchLength(transform.X, current.X);
        transform.Y = MatchLength(transform.Y, current.Y);
        transform.Z = MatchLength(transform.Z, current.Z);
        return transform;
    }

    static Vector4 MatchLength(Vector4 axis, Vector4 reference) => axis * (reference.Length() / axis.Length());

    public void Dispose()
    {
        foreach (var buffer in buffers.Values.SelectMany(pair => new[] { pair.Full, pair.LowDetail }).Distinct())
            buffer.Dispose();

        poses.Dispose();
    }
}
