namespace Engine;

public sealed class BoxCollider : ShapeCollider
{
    Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set => Set(ref size, value); }

    internal override Solid GetSolid(Vector3 scale) => new(SolidKind.Box, Vector3.Abs(size * scale) / 2);
}
