namespace Kestrova.World;

/// <summary>Curves on the map: roads, rivers, quays.</summary>
public static class MapCurve
{
    const float StepLength = 3;

    /// <summary>A Catmull-Rom curve through the points, in steps of about three metres.</summary>
    public static Vector2[] Through(params ReadOnlySpan<(float X, float Z)> points)
    {
        var path = new List<Vector2>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var before = GetPoint(points, i - 1);
            var from = GetPoint(points, i);
            var to = GetPoint(points, i + 1);
            var after = GetPoint(points, i + 2);
            var steps = Math.Max(2, (int)(Vector2.Distance(from, to) / StepLength));
            for (var step = 0; step < steps; step++)
            {
                var t = step / (float)steps;
                path.Add(0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t
                    + (3 * from - before - 3 * to + after) * t * t * t));
            }
        }

        path.Add(GetPoint(points, points.Length - 1));
        return [.. path];
    }

    static Vector2 GetPoint(ReadOnlySpan<(float X, float Z)> points, int i)
    {
        var (x, z) = points[Math.Clamp(i, 0, points.Length - 1)];
        return new(x, z);
    }

    /// <summary>Metres from this point to the curve. Curves bend gently, so it tries every twelfth point first, and then all around the nearest of those.</summary>
    public static float DistanceTo(this Vector2[] path, float x, float z)
    {
        const int Stride = 12;
        var nearestIndex = 0;
        var nearestSquared = float.MaxValue;
        Search(0, path.Length, Stride);
        Search(Math.Max(0, nearestIndex - Stride), Math.Min(path.Length, nearestIndex + Stride), 1);
        return MathF.Sqrt(nearestSquared);

        void Search(int from, int to, int step)
        {
            for (var i = from; i < to; i += step)
            {
                var distance = Vector2.DistanceSquared(path[i], new(x, z));
                if (distance >= nearestSquared)
                    continue;

                nearestIndex = i;
                nearestSquared = distance;
            }
        }
    }

    /// <summary>The z at which the way passes this x.</summary>
    public static float ZAt(this Vector2[] path, float x) => path.MinBy(point => MathF.Abs(point.X - x)).Y;
}
