namespace Engine;

/// <summary>Stands upright in its object.</summary>
public sealed class CapsuleCollider : ShapeCollider
{
    float radius = 0.5f;
    float height = 2;

    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>From end to end, caps included.</summary>
    public float Height { get => height; set => Set(ref height, value); }

    internal override ColliderGeometry GetGeometry(Vector3 scale)
    {
        scale = Vector3.Abs(scale);
        var scaledRadius = radius * MathF.Max(scale.X, scale.Z);
        return new(GeometryKind.Capsule, new(scaledRadius, MathF.Max(0, height * scale.Y / 2 - scaledRadius), 0));
    }
}
