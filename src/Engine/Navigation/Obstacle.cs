namespace Engine;

/// <summary>A standing thing as walkers see it. For a mesh, <paramref name="Solid"/> is only the box around it.</summary>
readonly record struct Obstacle(Solid Solid, Vector3 Position, Quaternion Rotation, MeshShape? Mesh = null)
{
    public Bounds Bounds => Bounds.Around(Position, Solid.Extents(Rotation));
}
