namespace Engine;

/// <summary>
/// Finds out between which heights an obstacle fills the columns of a grid. It is grown sideways, or what is thinner than a
/// column would slip between two.
/// </summary>
readonly struct ObstacleColumns
{
    readonly Vector3 position;
    readonly Vector3 halfSize;

    // The world's axes as the obstacle sees them
    readonly Vector3 left;
    readonly Vector3 up;
    readonly Vector3 forward;

    readonly float radiusSquared;
    readonly bool isUpright;

    public ObstacleColumns(Obstacle obstacle, float margin)
    {
        var geometry = obstacle.Geometry;
        var inverse = Quaternion.Conjugate(obstacle.Rotation);
        position = obstacle.Position;
        left = Vector3.Transform(Vector3.UnitX, inverse);
        up = Vector3.Transform(Vector3.UnitY, inverse);
        forward = Vector3.Transform(Vector3.UnitZ, inverse);

        // Of a ball or capsule, HalfSize.X is the radius, and Y half the straight part
        halfSize = geometry.Kind == GeometryKind.Box ? geometry.HalfSize : new(geometry.HalfSize.X, geometry.HalfSize.X + geometry.HalfSize.Y, geometry.HalfSize.X);

        // Grown along all its axes but the steepest: that one would make it higher
        var steep = Vector3.Abs(up);
        var max = MathF.Max(steep.X, MathF.Max(steep.Y, steep.Z));
        halfSize += margin * new Vector3(steep.X < max ? 1 : 0, steep.Y < max ? 1 : 0, steep.Z < max ? 1 : 0);
        isUpright = steep.Y > 0.9999f;
        radiusSquared = geometry.Kind != GeometryKind.Box && isUpright ? halfSize.X * halfSize.X : float.PositiveInfinity;
    }

    public bool Fills(float x, float z, out float low, out float high)
    {
        x -= position.X;
        z -= position.Z;
        var offset = left * x + forward * z;
        if (isUpright)
        {
            low = position.Y - halfSize.Y;
            high = position.Y + halfSize.Y;
            return MathF.Abs(offset.X) <= halfSize.X && MathF.Abs(offset.Z) <= halfSize.Z && x * x + z * z <= radiusSquared;
        }

        low = float.NegativeInfinity;
        high = float.PositiveInfinity;
        var fills = Clip(offset.X, up.X, halfSize.X, ref low, ref high) && Clip(offset.Y, up.Y, halfSize.Y, ref low, ref high)
            && Clip(offset.Z, up.Z, halfSize.Z, ref low, ref high);
        low += position.Y;
        high += position.Y;
        return fills;
    }

    static bool Clip(float offset, float slope, float halfSize, ref float low, ref float high)
    {
        if (MathF.Abs(slope) < 1e-5f)
            return MathF.Abs(offset) <= halfSize;

        var a = (-halfSize - offset) / slope;
        var b = (halfSize - offset) / slope;
        low = MathF.Max(low, MathF.Min(a, b));
        high = MathF.Min(high, MathF.Max(a, b));
        return low < high;
    }
}
