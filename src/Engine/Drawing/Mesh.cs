namespace Engine;

/// The shape of a model. Meshes are shared and never change.
public sealed class Mesh(string name, Vertex[] vertices, ushort[] indices)
{
    public readonly string Name = name;
    public readonly Vertex[] Vertices = vertices;
    public readonly ushort[] Indices = indices;

    /// How many of the indices cast a shadow: large parts come first. 0 means none.
    public int ShadowIndices { get; init; } = indices.Length;

    /// Follows the bones of a pose.
    public bool HasBones { get; init; }

    public readonly float Radius = vertices.Length == 0 ? 0 : vertices.Max(v => v.Position.Length());
}
