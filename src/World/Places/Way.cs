namespace Kestrova.World;

/// <summary>Curves on the map: roads, rivers, quays.</summary>
public static class Way
{
    const float Step = 3;

    /// <summary>A smooth curve through the points, in steps of about three metres.</summary>
    public static Vector2[] Through(params ReadOnlySpan<(float X, float Z)> points)
    {
        var way = new List<Vector2>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            Vector2 before = At(points, i - 1), from = At(points, i), to = At(points, i + 1), after = At(points, i + 2);
            var steps = Math.Max(2, (int)(Vector2.Distance(from, to) / Step));
            for (var step = 0; step < steps; step++)
            {
                var t = step / (float)steps;
                way.Add(0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t
                    + (3 * from - before - 3 * to + after) * t * t * t));
            }
        }

        way.Add(At(points, points.Length - 1));
        return [.. way];
    }

    static Vector2 At(ReadOnlySpan<(float X, float Z)> points, int i)
    {
        var (x, z) = points[Math.Clamp(i, 0, points.Length - 1)];
        return new(x, z);
    }

    /// <summary>Ways bend gently, so it looks at every twelfth point first, and then around the nearest of those.</summary>
    public static float DistanceTo(this Vector2[] way, float x, float z)
    {
        const int Stride = 12;
        var best = 0;
        var nearest = float.MaxValue;
        Search(0, way.Length, Stride);
        Search(Math.Max(0, best - Stride), Math.Min(way.Length, best + Stride), 1);
        return MathF.Sqrt(nearest);

        void Search(int from, int to, int step)
        {
            for (var i = from; i < to; i += step)
                if (Vector2.DistanceSquared(way[i], new(x, z)) is var distance && distance < nearest)
                {
                    best = i;
                    nearest = distance;
                }
        }
    }

    /// <summary>The z at which the way passes this x.</summary>
    public static float ZAt(this Vector2[] way, float x) => way.MinBy(point => MathF.Abs(point.X - x)).Y;
}
