namespace Engine;

enum GeometryKind : byte { Box, Sphere, Capsule }

/// <summary>
/// The geometry of a collider around its own middle. <paramref name="HalfSize"/> is half the size of a box. For the others its X is the
/// radius, and its Y half the length of a capsule's straight part.
/// </summary>
readonly record struct ColliderGeometry(GeometryKind Kind, Vector3 HalfSize)
{
    /// <summary>The radius of the largest ball that fits in.</summary>
    public float InnerRadius => Kind == GeometryKind.Box ? MathF.Min(HalfSize.X, MathF.Min(HalfSize.Y, HalfSize.Z)) : HalfSize.X;

    /// <summary>The shape is the points of its corners, grown by this in all directions.</summary>
    public float CornerRadius => Kind == GeometryKind.Box ? 0 : HalfSize.X;
    public int CornerCount => Kind switch { GeometryKind.Box => 8, GeometryKind.Capsule => 2, _ => 1 };

    public Vector3 Corner(int index) => Kind switch
    {
        GeometryKind.Box => HalfSize * new Vector3((index & 1) * 2 - 1, (index & 2) - 1, (index >> 2) * 2 - 1),
        GeometryKind.Capsule => new(0, index == 0 ? HalfSize.Y : -HalfSize.Y, 0),
        _ => default,
    };

    /// <summary>Half the size of the axis-aligned box around the shape once it is turned.</summary>
    public Vector3 Extents(Quaternion rotation) => Kind switch
    {
        GeometryKind.Box => Vector3.Abs(Vector3.Transform(new(HalfSize.X, 0, 0), rotation))
            + Vector3.Abs(Vector3.Transform(new(0, HalfSize.Y, 0), rotation))
            + Vector3.Abs(Vector3.Transform(new(0, 0, HalfSize.Z), rotation)),
        GeometryKind.Capsule => Vector3.Abs(Vector3.Transform(new(0, HalfSize.Y, 0), rotation)) + new Vector3(HalfSize.X),
        _ => new(HalfSize.X),
    };

    /// <summary>The point farthest along a direction.</summary>
    public Vector3 Farthest(Vector3 direction)
    {
        if (Kind == GeometryKind.Box)
            return Vector3.CopySign(HalfSize, direction);

        var length = direction.Length();
        var point = length > 1e-12f ? direction * (HalfSize.X / length) : new(0, HalfSize.X, 0);
        if (Kind == GeometryKind.Capsule)
            point.Y += MathF.CopySign(HalfSize.Y, direction.Y);

        return point;
    }

    public float DistanceTo(Vector3 point) => Kind switch
    {
        GeometryKind.Box => (point - Vector3.Clamp(point, -HalfSize, HalfSize)).Length(),
        _ => MathF.Max(0, (point - Spine(point)).Length() - HalfSize.X),
    };

    /// <summary>Finds where a moving ball meets the shape; a ray has no radius. A ball that starts inside doesn't meet it.</summary>
    public bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float distance, out Vector3 normal) =>
        Kind == GeometryKind.Box
            ? CastBox(from, direction, radius, length, out distance, out normal)
            : CastRound(from, direction, HalfSize.X + radius, length, out distance, out normal);

    /// <summary>The nearest point of the line in the middle of a ball or capsule.</summary>
    Vector3 Spine(Vector3 point) => Kind == GeometryKind.Capsule ? new(0, Math.Clamp(point.Y, -HalfSize.Y, HalfSize.Y), 0) : default;

    bool CastRound(Vector3 from, Vector3 direction, float totalRadius, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        if ((from - Spine(from)).LengthSquared() < totalRadius * totalRadius)
            return false;

        var hitHeight = 0f;   // of the side, or of the ball at one end
        if (Kind == GeometryKind.Capsule)
        {
            var horizontalLengthSquared = direction.X * direction.X + direction.Z * direction.Z;
            if (horizontalLengthSquared > 1e-9f)
            {
                var horizontalDot = from.X * direction.X + from.Z * direction.Z;
                var sideDiscriminant = horizontalDot * horizontalDot - horizontalLengthSquared * (from.X * from.X + from.Z * from.Z - totalRadius * totalRadius);
                if (sideDiscriminant < 0)
                    return false;

                distance = (-horizontalDot - MathF.Sqrt(sideDiscriminant)) / horizontalLengthSquared;
                hitHeight = from.Y + direction.Y * distance;
            }
            else
                hitHeight = direction.Y > 0 ? -HalfSize.Y : HalfSize.Y;

            if (horizontalLengthSquared > 1e-9f && MathF.Abs(hitHeight) <= HalfSize.Y)
                return IsHitInRange(from, direction, totalRadius, length, distance, out normal);

            hitHeight = Math.Clamp(hitHeight, -HalfSize.Y, HalfSize.Y);
        }

        var offset = from - new Vector3(0, hitHeight, 0);
        var along = Vector3.Dot(offset, direction);
        var discriminant = along * along - offset.LengthSquared() + totalRadius * totalRadius;
        if (discriminant < 0)
            return false;

        distance = -along - MathF.Sqrt(discriminant);
        return IsHitInRange(from, direction, totalRadius, length, distance, out normal);
    }

    bool IsHitInRange(Vector3 from, Vector3 direction, float totalRadius, float length, float distance, out Vector3 normal)
    {
        var point = from + direction * distance;
        normal = (point - Spine(point)) / totalRadius;
        return distance >= 0 && distance <= length;
    }

    bool CastBox(Vector3 from, Vector3 direction, float radius, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var grown = HalfSize + new Vector3(radius);
        var scale = Vector3.One / direction;
        var a = (-grown - from) * scale;
        var b = (grown - from) * scale;
        var enter = Vector3.Min(a, b);
        var leave = Vector3.Max(a, b);
        distance = MathF.Max(enter.X, MathF.Max(enter.Y, enter.Z));
        var end = MathF.Min(length, MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z)));
        if (!(distance <= end) || end < 0)   // distance is NaN for a ray along a face
            return false;

        if (radius > 0)
            return RoundCorners(from, direction, radius, MathF.Max(distance, 0), end, out distance, out normal);

        if (distance == enter.X)
            normal = new(-MathF.Sign(direction.X), 0, 0);
        else if (distance == enter.Y)
            normal = new(0, -MathF.Sign(direction.Y), 0);
        else
            normal = new(0, 0, -MathF.Sign(direction.Z));

        return distance >= 0;
    }

    /// <summary>Finds where a ball meets the box near an edge or a corner: grown by the ball's radius, the box is round there.</summary>
    bool RoundCorners(Vector3 from, Vector3 direction, float radius, float start, float end, out float distance,
        out Vector3 normal)
    {
        distance = start;
        normal = default;
        for (var i = 0; i < MaxSteps && distance <= end && normal == default; i++)
        {
            var point = from + direction * distance;
            if (!TryAdvance(point - Vector3.Clamp(point, -HalfSize, HalfSize), direction, radius, ref distance, out normal))
                return false;
        }

        return normal != default;
    }

    /// <summary>Steps in which a ball comes up to a surface, at most. Far from the origin, numbers are too coarse to reach it.</summary>
    public const int MaxSteps = 50;

    /// <summary>
    /// Moves a ball on by a distance in which it can't touch the surface yet. <paramref name="offset"/> leads from the nearest point of the surface
    /// to the ball's centre. Sets the normal when they touch. False if the ball starts inside or moves away.
    /// </summary>
    public static bool TryAdvance(Vector3 offset, Vector3 direction, float radius, ref float travelled, out Vector3 normal)
    {
        normal = default;
        var distance = offset.Length();
        offset /= distance;
        var gap = distance - radius;
        var speed = -Vector3.Dot(offset, direction);
        if (speed <= 0 || (gap < 0 && travelled == 0) || float.IsNaN(speed))
            return false;

        if (gap < 1e-3f)
            normal = offset;
        else
            travelled += gap / speed;

        return true;
    }
}
