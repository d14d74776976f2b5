using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// Draws all models of a kind in one call, wherever they stand.
sealed class ModelLayer(GL gl) : IDisposable
{
    readonly Dictionary<Mesh, MeshBuffer> buffers = [];
    readonly PoseSheet poses = new(gl);

    /// Draws what can be seen, or what throws a shadow there.
    public void Draw(in Moment moment, in Sight sight, Which which, ModelShader shader, bool shadows = false)
    {
        foreach (var buffer in buffers.Values)
            buffer.Copies.Clear();
        foreach (var model in moment.Drawing.Models)
            if (model.Mesh is { } mesh && (which == Which.All || model.Moves == (which == Which.Moving)))
            {
                if (!buffers.ContainsKey(mesh))
                    AddAll(moment.Drawing.Models);
                Take(model, buffers[mesh], moment.Share, sight);
            }

        poses.Bind(moment.Drawing.Poses);
        foreach (var bones in new[] { false, true })
        {
            shader.Use(bones);
            foreach (var buffer in buffers.Values)
                if (buffer.Mesh.HasBones == bones)
                    buffer.Draw(shadows);
        }
    }

    /// Makes the meshes of a new scene together, which takes all cores.
    void AddAll(IReadOnlyList<Model> from)
    {
        var missing = from.Select(model => model.Mesh).OfType<Mesh>().Where(mesh => !buffers.ContainsKey(mesh))
            .Distinct().ToArray();
        Mesh.Make(missing);
        foreach (var mesh in missing)
            buffers[mesh] = new(gl, mesh);
    }

    static void Take(Model model, MeshBuffer buffer, float share, in Sight sight)
    {
        var place = model.Moves ? Matrix4x4.Lerp(model.Before, model.Now, share) : model.Now;
        var scale = new Vector3(place.M11, place.M12, place.M13).Length();
        if (sight.Sees(place.Translation, buffer.Mesh.Radius * scale))
            buffer.Copies.Add(new()
            {
                Place = place, Pose = model.Pose, Tint = model.Tint, Burnt = model.Burnt, Heat = model.Heat,
            });
    }

    public void Dispose()
    {
        foreach (var buffer in buffers.Values)
            buffer.Dispose();
        poses.Dispose();
    }
}
