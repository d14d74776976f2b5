namespace Engine;

/// <summary>A standing thing as those who walk see it. The solid of a mesh is only the box around it.</summary>
readonly record struct Obstacle(Solid Solid, Vector3 At, Quaternion Turn, MeshShape? Mesh = null)
{
    public Bounds Bounds => Bounds.Around(At, Solid.Extents(Turn));
}
