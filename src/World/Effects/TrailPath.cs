namespace Kestrova.World;

/// <summary>The last places of something that flies, and the smoke along them.</summary>
sealed class TrailPath
{
    const int MaxPoints = 72;
    const float Duration = 2.2f;
    const float PuffSpacing = 0.75f;

    static readonly Vector3 white = new(0.72f, 0.7f, 0.67f);

    readonly Vector3[] places = new Vector3[MaxPoints];
    readonly float[] times = new float[MaxPoints];
    int next;

    public int Count { get; private set; }

    public void Clear()
    {
        next = 0;
        Count = 0;
    }

    public void Add(Vector3 position)
    {
        places[next] = position;
        times[next] = Time.Now;
        next = (next + 1) % MaxPoints;
        Count = Math.Min(Count + 1, MaxPoints);
    }

    public void CopyTo(TrailPath other)
    {
        places.CopyTo(other.places, 0);
        times.CopyTo(other.times, 0);
        other.next = next;
        other.Count = Count;
    }

    /// <summary>
    /// Draws puffs at even distances, from <paramref name="rocketTail"/> backwards. Without a rocket, the smoke begins at the newest place.
    /// </summary>
    public void Draw(Particles particles, float size, int seed, float now, Vector3? rocketTail = null)
    {
        var random = new EffectRandom(seed);
        var last = rocketTail ?? places[GetIndexBefore(1)];
        var lastTime = rocketTail == null ? times[GetIndexBefore(1)] : now;
        var spacing = PuffSpacing * size / particles.DrawnShare;
        var toNextPuff = 0f;
        for (var i = 1; i <= Count; i++)
        {
            var position = places[GetIndexBefore(i)];
            var time = times[GetIndexBefore(i)];
            var length = Vector3.Distance(last, position);
            while (toNextPuff < length)
            {
                var share = toNextPuff / length;
                var age = (now - float.Lerp(lastTime, time, share)) / Duration;
                if (age > 1)
                    return;

                particles.Puff(ref random, Vector3.Lerp(last, position, share) + random.Direction() * (0.1f + age * 0.9f) * size + particles.Wind * age * 0.5f,
                    size * (0.6f + age * 1.1f), white, 0.5f * MathF.Pow(1 - age, 0.8f), MathF.Max(0, 0.5f - age * 12));
                toNextPuff += spacing;
            }

            toNextPuff -= length;
            last = position;
            lastTime = time;
        }
    }

    int GetIndexBefore(int steps) => (next - steps + MaxPoints) % MaxPoints;
}
