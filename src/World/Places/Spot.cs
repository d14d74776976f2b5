namespace Kestrova.World;

/// A rectangle on the map, turned by so many degrees.
public readonly record struct Spot(float X, float Z, float HalfWidth, float HalfDepth, float Yaw = 0)
{
    /// A point of it; its corners are at -1 and 1.
    public Vector2 Point(float x, float z)
    {
        var (sin, cos) = MathF.SinCos(Yaw * MathF.PI / 180);
        (x, z) = (x * HalfWidth, z * HalfDepth);
        return new(X + x * cos + z * sin, Z - x * sin + z * cos);
    }

    public bool Contains(float x, float z, float margin = 0)
    {
        var (sin, cos) = MathF.SinCos(Yaw * MathF.PI / 180);
        (x, z) = (x - X, z - Z);
        return MathF.Abs(x * cos - z * sin) < HalfWidth + margin && MathF.Abs(x * sin + z * cos) < HalfDepth + margin;
    }
}
