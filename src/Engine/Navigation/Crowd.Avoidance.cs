namespace Engine;

sealed partial class Crowd
{
    internal struct Walker
    {
        public Vector3 Place;
        public Vector2 Velocity;
        public Vector2 Wish;
        public Vector2 Choice;
        public Vector2 Hull;         // from the middle of a vehicle to its bow
        public float Speed;
        public float Radius;
        public int Priority;
        public bool IsCrowded;       // others may touch it
        public bool IsSqueezing;     // through others

        public readonly Vector2 At => new(Place.X, Place.Z);
        public readonly bool IsLong => Hull != default;
        public readonly float Reach => Radius + Hull.Length();
    }

    /// <summary>Metres between two walkers below which they may touch after this step.</summary>
    const float Touch = 0.5f;

    /// <summary>How much a change of speed or direction counts against one that leads away from the wish.</summary>
    const float Inertia = 0.15f;

    /// <summary>Twelve, from straight ahead to back.</summary>
    static readonly Vector2[] directions = [.. Enumerable.Range(0, 12)
        .Select(i => (i + 1) / 2 * (i % 2 * 2 - 1) * MathF.PI / 6).Select(a => new Vector2(MathF.Cos(a), MathF.Sin(a)))];

    /// <summary>The best of some speeds and directions: near to the wish, and far from a collision.</summary>
    Vector2 Choose(int index)
    {
        ref var self = ref walkers[index];
        var neighbours = Look(index);
        var choice = self.Wish;
        var best = float.PositiveInfinity;
        Try(self.Wish, ref self, neighbours);
        if (best <= Vector2.Distance(self.Wish, self.Velocity) * Inertia / self.Speed)
            return choice;

        Try(default, ref self, neighbours);
        var forward = self.Wish == default ? Vector2.UnitY : Vector2.Normalize(self.Wish);
        var most = self.Speed;
        foreach (var turn in directions)
        {
            var way = new Vector2(forward.X * turn.X - forward.Y * turn.Y, forward.X * turn.Y + forward.Y * turn.X);
            Try(way * most, ref self, neighbours);
            Try(way * (most / 2), ref self, neighbours);
        }

        return choice;

        void Try(Vector2 velocity, ref Walker self, in Neighbours neighbours)
        {
            var change = Vector2.Distance(velocity, self.Velocity);
            var cost = (Vector2.Distance(velocity, self.Wish) + Inertia * change) / self.Speed;
            if (cost < best && cost + neighbours.Danger(velocity) is var sum && sum < best)
            {
                best = sum;
                choice = velocity;
            }
        }
    }

    /// <summary>Finds the nearest walkers that matter at least as much as this one.</summary>
    Neighbours Look(int index)
    {
        ref var self = ref walkers[index];
        Span<(float Distance, int Walker)> found = stackalloc (float, int)[Neighbours.Most];
        var count = 0;
        var near = grid.Near(self.At, MathF.Pow(self.Reach + 2 + self.Speed, 2));
        while (near.Next())
        {
            ref var other = ref walkers[near.Walker];
            var distance = Vector2.DistanceSquared(self.At, other.At);
            if (distance >= near.Reach || near.Walker == index || !IsMinded(self, other))
                continue;

            var at = count < found.Length ? count++ : count - 1;
            for (; at > 0 && found[at - 1].Distance > distance; at--)
                found[at] = found[at - 1];

            found[at] = (distance, near.Walker);
            if (count == found.Length)
                near.Reach = found[^1].Distance;
        }

        Span<float> rows = stackalloc float[6 * Neighbours.Most];
        rows.Slice(2 * Neighbours.Most, Neighbours.Most).Fill(1);
        for (var (i, row) = (0, 0); i < count && row < Neighbours.Most; i++)
        {
            ref var other = ref walkers[found[i].Walker];
            var way = other.At - self.At;
            var room = self.Radius + other.Radius;
            if (found[i].Distance < (room + Touch) * (room + Touch))
                self.IsCrowded = other.IsCrowded = true;

            // Equals share the effort; a walker that stands or matters more doesn't make way.
            var isShared = other.Priority == self.Priority && other.Wish != default;
            var away = isShared ? self.Velocity + other.Velocity : other.Velocity;
            var ends = self.IsLong && other.IsLong ? 1 : 0;   // stern, middle and bow
            for (var part = -ends; part <= ends && row < Neighbours.Most; part++)
                if (way + other.Hull * part is var to)
                    Set(rows[row++..], to.X, to.Y, MathF.Max(0, to.LengthSquared() - room * room), isShared ? 2 : 1, away.X, away.Y);
        }

        return new(rows);

        static void Set(Span<float> column, params ReadOnlySpan<float> values)
        {
            for (var i = 0; i < values.Length; i++)
                column[i * Neighbours.Most] = values[i];
        }
    }

    /// <summary>The push that takes a walker out of others that it overlaps all the same; the less important one gives way.</summary>
    Vector2 Push(int index)
    {
        ref var self = ref walkers[index];
        var push = Vector2.Zero;
        var near = grid.Near(self.At, MathF.Pow(self.Radius + widest, 2));
        while (near.Next())
        {
            ref var other = ref walkers[near.Walker];
            var away = self.At - other.At;
            var room = self.Radius + other.Radius;
            var distance = away.Length();
            if (distance >= room || near.Walker == index || (self.IsLong && other.IsLong) || !IsMinded(self, other))
                continue;

            var way = distance > 1e-3f ? away / distance : directions[index % directions.Length];
            push += way * ((room - distance) * (other.Priority == self.Priority ? 0.4f : 0.8f));
        }

        const float Most = 0.2f;
        return push.Length() is > Most and var length ? push * (Most / length) : push;
    }

    /// <summary>False for walkers that matter less, that squeeze through, or that are on the bridge above.</summary>
    static bool IsMinded(in Walker self, in Walker other) =>
        other.Priority <= self.Priority && !other.IsSqueezing && IsLevel(self, other);

    static bool IsLevel(in Walker self, in Walker other) => MathF.Abs(self.Place.Y - other.Place.Y) < Land.Headroom;
}
