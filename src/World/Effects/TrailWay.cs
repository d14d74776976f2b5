namespace Kestrova.World;

/// <summary>The last places of something that flies, and the smoke along them.</summary>
sealed class TrailWay
{
    const int Longest = 72;
    const float Lasts = 2.2f;
    const float Spacing = 0.75f;

    static readonly Vector3 white = new(0.72f, 0.7f, 0.67f);

    readonly Vector3[] places = new Vector3[Longest];
    readonly float[] times = new float[Longest];
    int next;

    public int Count { get; private set; }

    public void Clear()
    {
        next = 0;
        Count = 0;
    }

    public void Add(Vector3 place)
    {
        (places[next], times[next]) = (place, Time.Now);
        next = (next + 1) % Longest;
        Count = Math.Min(Count + 1, Longest);
    }

    public void CopyTo(TrailWay other)
    {
        places.CopyTo(other.places, 0);
        times.CopyTo(other.times, 0);
        other.next = next;
        other.Count = Count;
    }

    /// <summary>Draws puffs at even distances, from the tail of the rocket backwards.</summary>
    public void Draw(Particles to, float size, int seed, float now, Vector3? head = null)
    {
        var chance = new EffectRandom(seed);
        var last = head ?? places[Before(1)];
        var lastTime = head == null ? times[Before(1)] : now;
        var spacing = Spacing * size / to.Budget;
        var left = 0f;
        for (var i = 1; i <= Count; i++)
        {
            var place = places[Before(i)];
            var time = times[Before(i)];
            var length = Vector3.Distance(last, place);
            for (; left < length; left += spacing)
            {
                var share = left / length;
                var age = (now - float.Lerp(lastTime, time, share)) / Lasts;
                if (age > 1)
                    return;

                to.Puff(ref chance, Vector3.Lerp(last, place, share) + chance.Direction() * (0.1f + age * 0.9f) * size + to.Wind * age * 0.5f,
                    size * (0.6f + age * 1.1f), white, 0.5f * MathF.Pow(1 - age, 0.8f), MathF.Max(0, 0.5f - age * 12));
            }

            left -= length;
            last = place;
            lastTime = time;
        }
    }

    int Before(int steps) => (next - steps + Longest) % Longest;
}
