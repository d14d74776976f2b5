namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Replaces the children of its object by one model, which takes a single draw call. If all of them
/// don't fit into one mesh, they stay.
/// </summary>
public sealed class CombineMeshScript : Component
{
    protected override void OnStarted()
    {
        var models = Owner.GetAllBelow<Model>().FindAll(model => model.Owner != Owner && model.Mesh != null);
        if (models.Sum(model => model.Mesh!.Vertices.Length) > ushort.MaxValue)
            return;

        if (models.Count > 0)
            Owner.GetOrAdd<Model>().Mesh = Combine(models);

        Utility.DestroyTransformChild(Owner);
    }

    Mesh Combine(List<Model> models)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        Matrix4x4.Invert(Owner.WorldMatrix, out var toOwner);
        foreach (var model in models)
        {
            var transform = model.MeshToWorld * toOwner;
            indices.AddRange(model.Mesh!.Indices.Select(index => (ushort)(vertices.Count + index)));
            vertices.AddRange(model.Mesh.Vertices.Select(corner => corner with
            {
                Position = Vector3.Transform(corner.Position, transform),
                Normal = Packed.Normal(Vector3.Normalize(Vector3.TransformNormal(Packed.UnpackNormal(corner.Normal), transform))),
            }));
        }

        return new($"Combined/{Owner.Name}", [.. vertices], [.. indices]);
    }
}
