namespace Engine;

sealed partial class Crowd
{
    internal struct AgentState
    {
        public Vector3 Position;
        public Vector2 Velocity;
        public Vector2 DesiredVelocity;
        public Vector2 ChosenVelocity;
        public Vector2 FrontOffset;   // from the middle of a vehicle to its front
        public float Speed;
        public float Radius;
        public int YieldLevel;
        public bool IsCrowded;   // others may touch it
        public bool PassesThroughOthers;

        public readonly Vector2 FlatPosition => new(Position.X, Position.Z);
        public readonly bool IsLong => FrontOffset != default;
        public readonly float Reach => Radius + FrontOffset.Length();
    }

    /// <summary>Metres between two agents below which they may touch after this step.</summary>
    const float TouchDistance = 0.5f;

    /// <summary>The cost of a change of velocity, where the same difference from the desired velocity costs 1.</summary>
    const float InertiaWeight = 0.15f;

    /// <summary>Twelve: straight ahead, then 30° to either side, 60° and so on, and back.</summary>
    static readonly Vector2[] directions = [.. Enumerable.Range(0, 12)
        .Select(i => (i + 1) / 2 * (i % 2 * 2 - 1) * MathF.PI / 6).Select(a => new Vector2(MathF.Cos(a), MathF.Sin(a)))];

    /// <summary>The best of some speeds and directions: near to the desired velocity, and far from a collision.</summary>
    Vector2 ChooseVelocity(int index)
    {
        ref var self = ref states[index];
        var neighbours = FindNeighbours(index);
        var choice = self.DesiredVelocity;
        var best = float.PositiveInfinity;
        Try(self.DesiredVelocity, ref self, neighbours);
        if (best <= Vector2.Distance(self.DesiredVelocity, self.Velocity) * InertiaWeight / self.Speed)
            return choice;   // no collision ahead

        Try(default, ref self, neighbours);
        var forward = self.DesiredVelocity == default ? Vector2.UnitY : Vector2.Normalize(self.DesiredVelocity);
        var max = self.Speed;
        foreach (var turn in directions)
        {
            var direction = new Vector2(forward.X * turn.X - forward.Y * turn.Y, forward.X * turn.Y + forward.Y * turn.X);
            Try(direction * max, ref self, neighbours);
            Try(direction * (max / 2), ref self, neighbours);
        }

        return choice;

        void Try(Vector2 velocity, ref AgentState self, in Neighbours neighbours)
        {
            var change = Vector2.Distance(velocity, self.Velocity);
            var cost = (Vector2.Distance(velocity, self.DesiredVelocity) + InertiaWeight * change) / self.Speed;
            if (cost < best)
                cost += neighbours.GetDanger(velocity);

            if (cost < best)
            {
                best = cost;
                choice = velocity;
            }
        }
    }

    /// <summary>Finds the nearest agents that matter at least as much as this one, nearest first. Returns how many there are.</summary>
    int FindNearest(int index, Span<(float DistanceSquared, int AgentIndex)> found)
    {
        const float SearchMargin = 2;   // metres beyond the agent's own size and its way in a second
        ref var self = ref states[index];
        var count = 0;
        var search = grid.SearchNear(self.FlatPosition, MathF.Pow(self.Reach + SearchMargin + self.Speed, 2));
        while (search.MoveNext())
        {
            ref var other = ref states[search.AgentIndex];
            var distanceSquared = Vector2.DistanceSquared(self.FlatPosition, other.FlatPosition);
            if (distanceSquared >= search.ReachSquared || search.AgentIndex == index || !MustAvoid(self, other))
                continue;

            // The farthest gives way when there are too many
            if (count < found.Length)
                count++;

            var slot = count - 1;
            while (slot > 0 && found[slot - 1].DistanceSquared > distanceSquared)
            {
                found[slot] = found[slot - 1];
                slot--;
            }

            found[slot] = (distanceSquared, search.AgentIndex);
            if (count == found.Length)
                search.ReachSquared = found[^1].DistanceSquared;
        }

        return count;
    }

    Neighbours FindNeighbours(int index)
    {
        ref var self = ref states[index];
        Span<(float DistanceSquared, int AgentIndex)> found = stackalloc (float, int)[Neighbours.MaxCount];
        var count = FindNearest(index, found);
        Span<float> rows = stackalloc float[6 * Neighbours.MaxCount];
        rows.Slice(2 * Neighbours.MaxCount, Neighbours.MaxCount).Fill(1);   // a gap that stays open where there is no neighbour
        var column = 0;
        for (var i = 0; i < count && column < Neighbours.MaxCount; i++)
        {
            ref var other = ref states[found[i].AgentIndex];
            var toOther = other.FlatPosition - self.FlatPosition;
            var room = self.Radius + other.Radius;
            if (found[i].DistanceSquared < (room + TouchDistance) * (room + TouchDistance))
            {
                self.IsCrowded = true;
                other.IsCrowded = true;
            }

            // Equals share the effort; an agent that stands or matters more doesn't make way.
            var isShared = other.YieldLevel == self.YieldLevel && other.DesiredVelocity != default;
            var obstacleVelocity = isShared ? self.Velocity + other.Velocity : other.Velocity;
            var ends = self.IsLong && other.IsLong ? 1 : 0;   // rear, middle and front
            for (var part = -ends; part <= ends && column < Neighbours.MaxCount; part++)
            {
                var toPart = toOther + other.FrontOffset * part;
                Set(rows[column..], toPart.X, toPart.Y, MathF.Max(0, toPart.LengthSquared() - room * room), isShared ? 2 : 1, obstacleVelocity.X, obstacleVelocity.Y);
                column++;
            }
        }

        return new(rows);

        static void Set(Span<float> column, params ReadOnlySpan<float> values)
        {
            for (var i = 0; i < values.Length; i++)
                column[i * Neighbours.MaxCount] = values[i];
        }
    }

    /// <summary>The push that takes an agent out of others that it overlaps nevertheless; the less important one gives way.</summary>
    Vector2 GetPush(int index)
    {
        ref var self = ref states[index];
        var push = Vector2.Zero;
        var search = grid.SearchNear(self.FlatPosition, MathF.Pow(self.Radius + maxRadius, 2));
        while (search.MoveNext())
        {
            ref var other = ref states[search.AgentIndex];
            var fromOther = self.FlatPosition - other.FlatPosition;
            var room = self.Radius + other.Radius;
            var distance = fromOther.Length();
            if (distance >= room || search.AgentIndex == index || (self.IsLong && other.IsLong) || !MustAvoid(self, other))
                continue;

            var direction = distance > 1e-3f ? fromOther / distance : directions[index % directions.Length];
            push += direction * ((room - distance) * (other.YieldLevel == self.YieldLevel ? 0.4f : 0.8f));
        }

        const float MaxPush = 0.2f;
        var length = push.Length();
        return length > MaxPush ? push * (MaxPush / length) : push;
    }

    /// <summary>False for agents that matter less, that pass through others, or that are on the bridge above.</summary>
    static bool MustAvoid(in AgentState self, in AgentState other) =>
        other.YieldLevel <= self.YieldLevel && !other.PassesThroughOthers && AreAtSameHeight(self, other);

    static bool AreAtSameHeight(in AgentState self, in AgentState other) => MathF.Abs(self.Position.Y - other.Position.Y) < WalkableGrid.Headroom;
}
