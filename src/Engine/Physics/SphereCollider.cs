namespace Engine;

public sealed class SphereCollider : ShapeCollider
{
    float radius = 0.5f;

    public float Radius { get => radius; set => Set(ref radius, value); }

    internal override ColliderGeometry GetGeometry(Vector3 scale)
    {
        scale = Vector3.Abs(scale);
        return new(GeometryKind.Sphere, new(radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z))));
    }
}
