namespace Engine.Desktop;

/// <summary>
/// The space that a camera or the sun sees, for leaving out what is beyond it. It is a rectangle of <paramref name="HalfSize"/> at the eye, and
/// grows by <paramref name="HalfSizePerMetre"/> with each metre of distance.
/// </summary>
readonly record struct Frustum(Vector3 Eye, Vector3 Forward, Vector3 Right, Vector3 Up,
    Vector2 HalfSize, Vector2 HalfSizePerMetre)
{
    public static readonly Frustum Everything = new(default, Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY, new(1e9f), default);

    /// <summary>The same seen in a floor at height 0.</summary>
    public Frustum Mirrored => new(Mirror(Eye), Mirror(Forward), Mirror(Right), Mirror(Up), HalfSize, HalfSizePerMetre);

    static Vector3 Mirror(Vector3 v) => v with { Y = -v.Y };

    /// <summary>Whether any part of a ball is in this space.</summary>
    public bool Sees(Vector3 position, float radius)
    {
        var offset = position - Eye;
        var depth = Vector3.Dot(offset, Forward);
        var reach = HalfSize + HalfSizePerMetre * depth + new Vector2(radius);
        return MathF.Abs(Vector3.Dot(offset, Right)) < reach.X && MathF.Abs(Vector3.Dot(offset, Up)) < reach.Y;
    }
}
