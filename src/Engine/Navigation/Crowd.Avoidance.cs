namespace Engine;

sealed partial class Crowd
{
    struct Walker
    {
        public Vector3 Place;
        public Vector2 Velocity, Wish, Choice;
        public float Speed, Radius;
        public int Priority, Next;   // in the same square of the grid
        public bool IsCrowded;       // others may touch it
        public bool IsSqueezing;     // through others

        public readonly Vector2 At => new(Place.X, Place.Z);
    }

    /// Seconds that they look ahead, and how many of their neighbours they mind.
    const float Ahead = 2;
    const int Minded = 8;

    /// Who is so near to another may touch him after this step.
    const float Touch = 0.5f;

    /// Squares of 8 m; the grid repeats itself after 32.
    const int Square = 8, Squares = 32;

    readonly int[] squares = new int[Squares * Squares];

    void Sort()
    {
        Array.Fill(squares, -1);
        for (var i = 0; i < agents.Count; i++)
        {
            ref var first = ref SquareAt(walkers[i].At, 0, 0);
            walkers[i].Next = first;
            first = i;
        }
    }

    ref int SquareAt(Vector2 at, int x, int z) =>
        ref squares[((int)MathF.Floor(at.Y / Square) + z & Squares - 1) * Squares
            + ((int)MathF.Floor(at.X / Square) + x & Squares - 1)];

    /// The best of some speeds and directions: near to the wish, and far from a collision.
    Vector2 Choose(int index)
    {
        ref var self = ref walkers[index];
        Span<int> minded = stackalloc int[Minded];
        minded = minded[..FindNeighbours(index, minded)];
        var best = Cost(self, self.Wish, minded, float.PositiveInfinity);
        if (best <= Vector2.Distance(self.Wish, self.Velocity) * Inertia / self.Speed)
            return self.Wish;
        var choice = self.Wish;
        Try(ref self, default, minded);
        var (forward, most) = (self.Wish == default ? Vector2.UnitY : Vector2.Normalize(self.Wish), self.Speed);
        for (var i = 0; i < directions.Length; i++)
        {
            var (sin, cos) = (directions[i].Y, directions[i].X);
            var way = new Vector2(forward.X * cos - forward.Y * sin, forward.X * sin + forward.Y * cos);
            Try(ref self, way * most, minded);
            Try(ref self, way * (most / 2), minded);
        }
        return choice;

        void Try(ref Walker self, Vector2 velocity, Span<int> minded)
        {
            if (Cost(self, velocity, minded, best) is var cost && cost < best)
                (best, choice) = (cost, velocity);
        }
    }

    const float Inertia = 0.15f;

    static readonly Vector2[] directions =
        [.. Enumerable.Range(0, 12).Select(i => new Vector2(MathF.Cos(i * MathF.PI / 6), MathF.Sin(i * MathF.PI / 6)))];

    float Cost(in Walker self, Vector2 velocity, Span<int> minded, float limit)
    {
        var change = Vector2.Distance(velocity, self.Velocity);
        var cost = (Vector2.Distance(velocity, self.Wish) + Inertia * change) / self.Speed;
        foreach (var i in minded)
        {
            if (cost >= limit)
                break;
            ref var other = ref walkers[i];
            // Equals share the effort; who stands or matters more doesn't make way.
            var meeting = other.Priority == self.Priority && other.Wish != default
                ? 2 * velocity - self.Velocity - other.Velocity
                : velocity - other.Velocity;
            var time = TimeToTouch(other.At - self.At, meeting, self.Radius + other.Radius);
            if (time < Ahead)
                cost += 1.5f * (1 / (time + 0.1f) - 1 / (Ahead + 0.1f));
        }
        return cost;
    }

    static float TimeToTouch(Vector2 between, Vector2 velocity, float distance)
    {
        var (gap, closing) = (between.LengthSquared() - distance * distance, Vector2.Dot(between, velocity));
        if (closing <= 0)
            return float.PositiveInfinity;
        if (gap < 0)
            return 0;
        var speed = velocity.LengthSquared();
        var root = closing * closing - speed * gap;
        return root < 0 ? float.PositiveInfinity : (closing - MathF.Sqrt(root)) / speed;
    }

    /// The nearest ones that matter at least as much.
    int FindNeighbours(int index, Span<int> found)
    {
        ref var self = ref walkers[index];
        Span<float> distances = stackalloc float[Minded];
        var count = 0;
        var reach = MathF.Pow(self.Radius + 2 + self.Speed, 2);
        for (var square = 0; square < 9; square++)
            for (var i = SquareAt(self.At, square % 3 - 1, square / 3 - 1); i >= 0; i = walkers[i].Next)
            {
                ref var other = ref walkers[i];
                var distance = Vector2.DistanceSquared(self.At, other.At);
                if (distance >= reach || i == index || other.IsSqueezing || !IsLevel(self, other))
                    continue;
                if (MathF.Sqrt(distance) < self.Radius + other.Radius + Touch)
                    self.IsCrowded = other.IsCrowded = true;
                if (other.Priority > self.Priority || count == Minded && distance >= distances[^1])
                    continue;
                var at = count < Minded ? count++ : Minded - 1;
                for (; at > 0 && distances[at - 1] > distance; at--)
                    (distances[at], found[at]) = (distances[at - 1], found[at - 1]);
                (distances[at], found[at]) = (distance, i);
            }
        return count;
    }

    /// Who overlaps others all the same is pushed out; the less important one gives way.
    Vector2 Push(int index)
    {
        ref var self = ref walkers[index];
        var push = Vector2.Zero;
        for (var square = 0; square < 9; square++)
            for (var i = SquareAt(self.At, square % 3 - 1, square / 3 - 1); i >= 0; i = walkers[i].Next)
            {
                ref var other = ref walkers[i];
                var (away, room) = (self.At - other.At, self.Radius + other.Radius);
                var distance = away.LengthSquared();
                if (distance >= room * room || i == index || other.Priority > self.Priority || other.IsSqueezing
                    || !IsLevel(self, other))
                    continue;
                distance = MathF.Sqrt(distance);
                var way = distance > 1e-3f ? away / distance : directions[index % directions.Length];
                push += way * ((room - distance) * (other.Priority == self.Priority ? 0.4f : 0.8f));
            }
        const float Most = 0.2f;
        return push.Length() is > Most and var length ? push * (Most / length) : push;
    }

    static bool IsLevel(in Walker a, in Walker b) => MathF.Abs(a.Place.Y - b.Place.Y) < Land.Headroom;
}
