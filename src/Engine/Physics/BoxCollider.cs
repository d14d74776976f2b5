namespace Engine;

public sealed class BoxCollider : ShapeCollider
{
    Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set => Set(ref size, value); }

    internal override ColliderGeometry GetGeometry(Vector3 scale) => new(GeometryKind.Box, Vector3.Abs(size * scale) / 2);
}
