namespace Engine;

/// <summary>Vehicles keep their whole hulls apart, and not only their middles.</summary>
sealed partial class Crowd
{
    /// <summary>The share of an overlap that each vehicle makes good in a step, and the most metres of it.</summary>
    const float Share = 0.4f, Most = 0.3f;

    /// <summary>How much of that leads back and to the right, so that two who are nose to nose or between walls get past each other, too.</summary>
    const float Yields = 0.5f;

    readonly List<int> vehicles = [];

    /// <summary>The way from a long agent's middle to that of its round bow.</summary>
    static Vector2 HullOf(NavAgent agent) => agent.IsLong && agent.Owner.Forward is var forward
        ? new Vector2(forward.X, forward.Z) * (agent.Length / 2 - agent.Radius)
        : default;

    /// <summary>Vehicles that overlap all the same shove each other aside.</summary>
    void PartHulls()
    {
        for (var i = 0; i < vehicles.Count; i++)
            for (var j = i + 1; j < vehicles.Count; j++)
                if (Overlap(walkers[vehicles[i]], walkers[vehicles[j]]) is var way && way != default)
                {
                    way *= MathF.Min(Share, Most / way.Length());
                    Shift(vehicles[i], way);
                    Shift(vehicles[j], -way);
                }
    }

    /// <summary>The shortest way for one out of the other.</summary>
    static Vector2 Overlap(in Walker one, in Walker other)
    {
        var way = one.At - other.At;
        var least = one.Reach + other.Reach;
        var aside = Vector2.Zero;
        if (way.LengthSquared() >= least * least || one.IsSqueezing || other.IsSqueezing || !IsLevel(one, other))
            return default;

        var mine = Vector2.Normalize(one.Hull);
        var its = Vector2.Normalize(other.Hull);
        foreach (var axis in (ReadOnlySpan<Vector2>)[mine, new(mine.Y, -mine.X), its, new(its.Y, -its.X)])
        {
            var along = Vector2.Dot(way, axis);
            var deep = HalfOf(one, mine, axis) + HalfOf(other, its, axis) - MathF.Abs(along);
            if (deep <= 0)
                return default;

            if (deep < least)
            {
                least = deep;
                aside = along < 0 ? -axis : axis;
            }
        }

        return (aside + new Vector2(way.X - way.Y, way.Y + way.X) * (Yields / MathF.Max(1, way.Length()))) * least;

        static float HalfOf(in Walker hull, Vector2 ahead, Vector2 axis) =>
            MathF.Abs(Vector2.Dot(ahead, axis)) * hull.Reach + MathF.Abs(ahead.X * axis.Y - ahead.Y * axis.X) * hull.Radius;
    }
}
