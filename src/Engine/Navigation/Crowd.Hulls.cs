namespace Engine;

/// <summary>Long vehicles keep their whole hulls apart, and not only their middles.</summary>
sealed partial class Crowd
{
    /// <summary>The share of an overlap by which each vehicle is moved in a step.</summary>
    const float PushShare = 0.4f;

    /// <summary>Metres that a push moves a vehicle in a step, at most.</summary>
    const float MaxPushDistance = 0.3f;

    /// <summary>The part of a push that leads back and to the left, so that vehicles also get past each other nose to nose or between walls.</summary>
    const float SidestepShare = 0.5f;

    readonly List<int> longVehicles = [];

    /// <summary>The offset from a long agent's middle to that of its round front; zero for others.</summary>
    static Vector2 GetFrontOffset(NavAgent agent)
    {
        if (!agent.IsLong)
            return default;

        var forward = agent.Owner.Forward;
        return new Vector2(forward.X, forward.Z) * (agent.Length / 2 - agent.Radius);
    }

    /// <summary>Moves long vehicles apart that overlap nevertheless.</summary>
    void SeparateHulls()
    {
        for (var i = 0; i < longVehicles.Count; i++)
            for (var j = i + 1; j < longVehicles.Count; j++)
            {
                var offset = GetOverlap(states[longVehicles[i]], states[longVehicles[j]]);
                if (offset == default)
                    continue;

                offset *= MathF.Min(PushShare, MaxPushDistance / offset.Length());
                Shift(longVehicles[i], offset);
                Shift(longVehicles[j], -offset);
            }
    }

    /// <summary>Returns the shortest offset that moves an agent out of another one; zero when they don't overlap.</summary>
    static Vector2 GetOverlap(in AgentState self, in AgentState other)
    {
        var offset = self.FlatPosition - other.FlatPosition;
        var touchDistance = self.Reach + other.Reach;
        var minDepth = touchDistance;
        var exitDirection = Vector2.Zero;
        if (offset.LengthSquared() >= touchDistance * touchDistance || self.PassesThroughOthers || other.PassesThroughOthers || !AreAtSameHeight(self, other))
            return default;

        var heading = Vector2.Normalize(self.FrontOffset);
        var otherHeading = Vector2.Normalize(other.FrontOffset);
        foreach (var axis in (ReadOnlySpan<Vector2>)[heading, new(heading.Y, -heading.X), otherHeading, new(otherHeading.Y, -otherHeading.X)])
        {
            var along = Vector2.Dot(offset, axis);
            var depth = GetHalfLength(self, heading, axis) + GetHalfLength(other, otherHeading, axis) - MathF.Abs(along);
            if (depth <= 0)
                return default;

            if (depth < minDepth)
            {
                minDepth = depth;
                exitDirection = along < 0 ? -axis : axis;
            }
        }

        var backAndLeft = new Vector2(offset.X - offset.Y, offset.Y + offset.X);
        var sidestep = backAndLeft * (SidestepShare / MathF.Max(1, offset.Length()));
        return (exitDirection + sidestep) * minDepth;

        static float GetHalfLength(in AgentState hull, Vector2 ahead, Vector2 axis) =>
            MathF.Abs(Vector2.Dot(ahead, axis)) * hull.Reach + MathF.Abs(ahead.X * axis.Y - ahead.Y * axis.X) * hull.Radius;
    }
}
