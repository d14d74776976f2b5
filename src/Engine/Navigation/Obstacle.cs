namespace Engine;

/// <summary>A standing thing as walkers see it. For a mesh, <paramref name="Geometry"/> is only the box around it.</summary>
readonly record struct Obstacle(ColliderGeometry Geometry, Vector3 Position, Quaternion Rotation, MeshShape? Mesh = null)
{
    public Bounds Bounds => Bounds.Around(Position, Geometry.Extents(Rotation));
}
