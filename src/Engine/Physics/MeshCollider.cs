namespace Engine;

/// <summary>As solid as a mesh looks, from its outside: for what simple shapes don't fit, such as bridges.</summary>
public sealed class MeshCollider : SurfaceCollider
{
    Mesh? mesh;

    /// <summary>By default the mesh of the object's <see cref="Model"/>.</summary>
    public Mesh? Mesh { get => mesh ?? Get<Model>()?.Mesh; set => Set(ref mesh, value); }

    public override Bounds Bounds =>
        Mesh is { } mesh ? mesh.Triangles.Bounds.Transformed(Owner.Position, Owner.Rotation, Owner.Scale) : default;

    internal override Obstacle? Obstacle => shape is MeshShape mesh
        ? new(new(GeometryKind.Box, mesh.Bounds.Extents), mesh.Bounds.Centre, Quaternion.Identity, mesh)
        : null;

    internal override SurfaceShape? MakeShape()
    {
        if (Mesh is not { } mesh)
            return null;

        var scale = Owner.Scale;
        return new MeshShape(this, scale == Vector3.One ? mesh.Triangles : new(mesh.Vertices, mesh.Indices, scale));
    }

    internal override void SyncFromObject()
    {
        if (shape != null)
            Owner.game.Physics.Refit(this);
    }
}
