namespace Engine;

/// <summary>A standing thing as those who walk see it. The solid of a mesh is only the box around it.</summary>
readonly record struct Obstacle(Solid Solid, Vector3 Position, Quaternion Rotation, MeshShape? Mesh = null)
{
    public Bounds Bounds => Bounds.Around(Position, Solid.Extents(Rotation));
}
