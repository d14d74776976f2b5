namespace Kestrova.World;

/// <summary>A rectangle on the map, turned by <paramref name="Yaw"/> degrees.</summary>
public readonly record struct MapRectangle(float X, float Z, float HalfWidth, float HalfDepth, float Yaw = 0)
{
    /// <summary>A point of the rectangle: -1 and 1 are its edges, 0 is its middle.</summary>
    public Vector2 GetPointAtFraction(float x, float z)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Yaw));
        x *= HalfWidth;
        z *= HalfDepth;
        return new(X + x * cos + z * sin, Z - x * sin + z * cos);
    }

    /// <summary>Another rectangle, turned the same way. Its middle is <paramref name="x"/> and <paramref name="z"/> metres from this one's, along the sides.</summary>
    public MapRectangle GetRelativeRectangle(float x, float z, float halfWidth, float halfDepth)
    {
        var middle = GetPointAtFraction(x / HalfWidth, z / HalfDepth);
        return new(middle.X, middle.Y, halfWidth, halfDepth, Yaw);
    }

    /// <summary>Points spread over the rectangle and its edges, at most <paramref name="spacing"/> metres apart.</summary>
    public IEnumerable<Vector2> Points(float spacing)
    {
        var across = (int)(HalfWidth * 2 / spacing) + 1;
        var along = (int)(HalfDepth * 2 / spacing) + 1;
        for (var i = 0; i <= across; i++)
            for (var j = 0; j <= along; j++)
                yield return GetPointAtFraction(2f * i / across - 1, 2f * j / along - 1);
    }

    public bool Contains(float x, float z, float margin = 0)
    {
        if (MathF.Max(MathF.Abs(x - X), MathF.Abs(z - Z)) > HalfWidth + HalfDepth + 2 * margin)
            return false;

        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Yaw));
        x -= X;
        z -= Z;
        return MathF.Abs(x * cos - z * sin) < HalfWidth + margin && MathF.Abs(x * sin + z * cos) < HalfDepth + margin;
    }
}
