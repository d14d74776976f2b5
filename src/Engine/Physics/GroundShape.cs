using Jitter2;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The land as the physics engine sees it. A diagonal from its +x corner to its +z corner divides each cell into two flat triangles.</summary>
sealed class GroundShape : SurfaceShape
{
    /// <summary>The plane of a triangle: its height at the cell's first corner, and how much that grows to the next ones.</summary>
    readonly record struct Plane(float Height, float PerX, float PerZ, float CellSize)
    {
        public float HeightAt(float x, float z) => Height + PerX * x + PerZ * z;
        public Vector3 Normal => Vector3.Normalize(new(-PerX, CellSize, -PerZ));
    }

    const int CellsPerSide = Ground.PointsPerSide - 1;

    readonly float[] heights;
    readonly float halfSize;
    readonly float cellSize;
    readonly ulong id = World.RequestId();

    public GroundShape(Collider collider, Ground ground) : base(collider)
    {
        heights = ground.Heights;
        halfSize = ground.Size / 2;
        cellSize = ground.CellSize;
        Bounds = new(new(-halfSize, heights.Min(), -halfSize), new(halfSize, heights.Max(), halfSize));
    }

    /// <summary>Reaches down so that what has sunk in is still pushed up.</summary>
    public override JBoundingBox WorldBoundingBox => new(Bounds.Min - new Vector3(0, 50, 0), Bounds.Max);

    /// <summary>Pushes up whatever part of a body is below the surface.</summary>
    public override bool PushOut(ColliderShape shape, World world, out Vector3 point, out Vector3 normal)
    {
        point = default;
        normal = Vector3.UnitY;
        var touches = false;
        var cornerRadius = shape.Geometry.CornerRadius;
        for (var i = 0; i < shape.Geometry.CornerCount; i++)
        {
            var corner = shape.Centre + Vector3.Transform(shape.Geometry.Corner(i), shape.Rotation);
            if (MathF.Abs(corner.X) >= halfSize || MathF.Abs(corner.Z) >= halfSize)
                continue;

            var plane = GetPlaneUnder(corner, out var height);
            var up = plane.Normal;
            var depth = cornerRadius - (corner.Y - height) * up.Y;
            if (depth < 0)
                continue;

            var lowest = corner - up * cornerRadius;
            touches = true;
            point = lowest + up * depth;
            normal = up;
            if (shape.IsDynamic)
                world.RegisterContact(id, shape.ShapeId, world.NullBody, shape.RigidBody!, point, lowest, up);
        }

        return touches;
    }

    public override float DistanceTo(Vector3 point)
    {
        var plane = GetPlaneUnder(point, out var height);
        return MathF.Max(0, (point.Y - height) * plane.Normal.Y);
    }

    public override bool Touches(ColliderGeometry geometry, Vector3 centre, Quaternion rotation)
    {
        for (var i = 0; i < geometry.CornerCount; i++)
            if (DistanceTo(centre + Vector3.Transform(geometry.Corner(i), rotation)) <= geometry.CornerRadius)
                return true;

        return false;
    }

    Plane GetPlaneUnder(Vector3 point, out float height)
    {
        var x = Math.Clamp((point.X + halfSize) / cellSize, 0, CellsPerSide - 0.01f);
        var z = Math.Clamp((point.Z + halfSize) / cellSize, 0, CellsPerSide - 0.01f);
        var i = (int)x;
        var j = (int)z;
        x -= i;
        z -= j;
        var plane = PlaneOf(i, j, second: x + z > 1);
        height = plane.HeightAt(x, z);
        return plane;
    }

    Plane PlaneOf(int x, int z, bool second)
    {
        var index = z * Ground.PointsPerSide + x;
        var nextX = heights[index + 1];
        var nextZ = heights[index + Ground.PointsPerSide];
        if (!second)
            return new(heights[index], nextX - heights[index], nextZ - heights[index], cellSize);

        var opposite = heights[index + Ground.PointsPerSide + 1];
        return new(nextX + nextZ - opposite, opposite - nextZ, opposite - nextX, cellSize);
    }

    /// <summary>Looks for a hit in one cell after the other, along the way.</summary>
    public override bool Cast(Vector3 from, Vector3 direction, float radius, float length, out float distance,
        out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var start = 0f;
        var end = length;

        // On a slope a sphere's centre is farther above the land than its radius: about four times as far at 75 degrees
        if (!Clip(from.X, direction.X, -halfSize, halfSize, ref start, ref end)
            || !Clip(from.Z, direction.Z, -halfSize, halfSize, ref start, ref end)
            || !Clip(from.Y, direction.Y, Bounds.Min.Y - 1, Bounds.Max.Y + radius * 4 + 1, ref start, ref end))
            return false;

        var (x, stepX, nextX, intervalX) = StartWalk(from.X, direction.X, start);
        var (z, stepZ, nextZ, intervalZ) = StartWalk(from.Z, direction.Z, start);
        bool? above = null;   // whether the ray was above the surface: only then can it land there
        while (start < end)
        {
            var leave = MathF.Min(end, MathF.Min(nextX, nextZ));
            if (radius == 0 && MathF.Min(from.Y + direction.Y * start, from.Y + direction.Y * leave) > HighestIn(x, z))
                above = true;
            else if (CastInCell(x, z, from, direction, radius, start, leave, ref above, out distance, out normal))
                return true;

            start = leave;
            if (nextX < nextZ)
            {
                x += stepX;
                nextX += intervalX;
            }
            else
            {
                z += stepZ;
                nextZ += intervalZ;
            }

            if ((uint)x >= CellsPerSide || (uint)z >= CellsPerSide)
                break;
        }

        return false;
    }

    float HighestIn(int x, int z)
    {
        var index = z * Ground.PointsPerSide + x;
        return MathF.Max(MathF.Max(heights[index], heights[index + 1]),
            MathF.Max(heights[index + Ground.PointsPerSide], heights[index + Ground.PointsPerSide + 1]));
    }

    /// <summary>Looks for a hit within a cell, whose triangles may both lie on the way.</summary>
    bool CastInCell(int x, int z, Vector3 from, Vector3 direction, float radius, float start, float end, ref bool? above,
        out float distance, out Vector3 normal)
    {
        var fromX = (from.X + halfSize) / cellSize - x;
        var fromZ = (from.Z + halfSize) / cellSize - z;
        var alongX = direction.X / cellSize;
        var alongZ = direction.Z / cellSize;
        var border = (1 - fromX - fromZ) / (alongX + alongZ);   // where the ray goes from one triangle to the other
        var second = fromX + fromZ + (alongX + alongZ) * (start + end) / 2 > 1;
        if (border > start && border < end)
        {
            second = alongX + alongZ < 0;
            if (Meets(PlaneOf(x, z, second), start, border, ref above, out distance, out normal))
                return true;

            start = border;
            second = !second;
        }

        return Meets(PlaneOf(x, z, second), start, end, ref above, out distance, out normal);

        bool Meets(Plane plane, float start, float end, ref bool? above, out float distance, out Vector3 normal)
        {
            normal = default;
            var lift = radius == 0 ? 0 : radius / plane.Normal.Y;
            var first = Gap(plane, start) - lift;
            var last = Gap(plane, end) - lift;
            above ??= first >= 0;
            distance = first <= 0 ? start : start + (end - start) * first / (first - last);
            if (above.Value && last < 0)
            {
                normal = plane.Normal;
                return true;
            }

            above = last >= 0;
            return false;
        }

        float Gap(Plane plane, float distance) =>
            from.Y + direction.Y * distance - plane.HeightAt(fromX + alongX * distance, fromZ + alongZ * distance);
    }

    /// <summary>Along one axis: the cell where a ray starts, the step to its next cell, the distance at which it enters that one, and the distance from cell to cell.</summary>
    (int Cell, int Step, float Next, float Interval) StartWalk(float from, float direction, float start)
    {
        var index = Math.Clamp((int)((from + direction * start + halfSize) / cellSize), 0, CellsPerSide - 1);
        if (direction == 0)
            return (index, 0, float.PositiveInfinity, 0);

        var border = (index + (direction > 0 ? 1 : 0)) * cellSize - halfSize;
        return (index, Math.Sign(direction), (border - from) / direction, cellSize / MathF.Abs(direction));
    }

    static bool Clip(float from, float direction, float low, float high, ref float start, ref float end)
    {
        if (direction == 0)
            return from >= low && from <= high;

        var enter = (low - from) / direction;
        var leave = (high - from) / direction;
        if (enter > leave)
            (enter, leave) = (leave, enter);

        start = MathF.Max(start, enter);
        end = MathF.Min(end, leave);
        return start <= end;
    }
}
