using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws all models of a kind in one call, wherever they stand.</summary>
sealed class ModelLayer(GL gl) : IDisposable
{
    /// <summary>Pixels a metre from which on a plain mesh wouldn't do.</summary>
    const float MaxPlainSharpness = 28;

    /// <summary>The two are one where a mesh has no plain parts.</summary>
    readonly Dictionary<Mesh, (MeshBuffer Whole, MeshBuffer Plain)> buffers = [];
    readonly PoseTexture poses = new(gl);

    /// <summary>Draws what can be seen, or what throws a shadow there. <paramref name="sharpness"/> is pixels a metre.</summary>
    public void Draw(in Moment moment, in Frustum frustum, ModelMotion which, ModelShader shader, float sharpness = float.MaxValue,
        bool shadows = false)
    {
        var isPlain = shadows || sharpness < MaxPlainSharpness;
        foreach (var (whole, plain) in buffers.Values)
        {
            whole.Copies.Clear();
            plain.Copies.Clear();
        }

        foreach (var model in moment.Drawing.Models)
            if (model.Mesh is { } mesh && model.Moves == (which == ModelMotion.Moving) && (model.ThrowsShadow || !shadows))
            {
                if (!buffers.ContainsKey(mesh))
                    AddAll(moment.Drawing.Models);

                AddCopy(model, mesh, (isPlain ? buffers[mesh].Plain : buffers[mesh].Whole).Copies, moment.Share, frustum);
            }

        poses.Bind(moment.Drawing.Poses);
        foreach (var bones in (ReadOnlySpan<bool>)[false, true])
        {
            shader.Use(bones);
            foreach (var (mesh, (whole, plain)) in buffers)
                if (mesh.HasBones == bones)
                    (isPlain ? plain : whole).Draw(shadows);
        }
    }

    /// <summary>Draws a speck that nobody sees, with and without bones.</summary>
    public void Rehearse(ModelShader shader)
    {
        using var speck = new MeshBuffer(gl, new([default], [0, 0, 0]));
        speck.Copies.Add(default);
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
            var whole = new MeshBuffer(gl, mesh.Parts);
            buffers[mesh] = (whole, mesh.PlainParts == mesh.Parts ? whole : new(gl, mesh.PlainParts));
        }
    }

    static void AddCopy(Model model, Mesh mesh, List<Instance> copies, float share, in Frustum frustum)
    {
        var transform = model.Moves ? Between(model.Before, model.Now, share) : model.Now;
        var scale = new Vector3(transform.M11, transform.M12, transform.M13).Length();
        transform.M14 = model.Shift.X % 1;
        transform.M24 = model.Shift.Y % 1;
        if (frustum.Sees(transform.Translation, mesh.Radius * scale))
            copies.Add(new()
            {
                Transform = transform, Pose = model.Pose, Tint = model.Tint, Burnt = model.Burnt, Heat = model.Heat,
            });
    }

    /// <summary>A place between two frames. It keeps its size: rotors would shrink in a plain mean of two turns.</summary>
    static Matrix4x4 Between(in Matrix4x4 before, in Matrix4x4 now, float share)
    {
        var transform = Matrix4x4.Lerp(before, now, share);
        transform.X = MatchLength(transform.X, now.X);
        transform.Y = MatchLength(transform.Y, now.Y);
        transform.Z = MatchLength(transform.Z, now.Z);
        return transform;
    }

    static Vector4 MatchLength(Vector4 axis, Vector4 like) => axis * (like.Length() / axis.Length());

    public void Dispose()
    {
        foreach (var buffer in buffers.Values.SelectMany(pair => new[] { pair.Whole, pair.Plain }).Distinct())
            buffer.Dispose();

        poses.Dispose();
    }
}
