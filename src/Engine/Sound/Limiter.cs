namespace Engine;

/// <summary>Keeps sounds below a peak, in decibels. It gives each sample 3 ms late, so that it is down before a shot arrives.</summary>
public sealed class Limiter(float peak)
{
    public const int Ahead = 144;

    const float Attack = 1 / 36f;
    const float Release = 1 / (0.09f * Sound.Rate);

    readonly float ceiling = SoundPlan.Gain(peak);
    readonly Vector2[] delayed = new Vector2[Ahead];

    /// <summary>Peaks that may still be the highest of the window, falling, and when each leaves it.</summary>
    readonly (float Peak, long Until)[] peaks = new (float, long)[Ahead + 1];

    long now;
    int first;
    int count;
    float gain = 1;

    public Vector2 Next(Vector2 sample)
    {
        if (!float.IsFinite(sample.X + sample.Y))   // or nothing would be heard any more
            sample = default;

        Remember(MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y)));
        var wanted = MathF.Min(1, ceiling / peaks[first].Peak);
        gain += (wanted - gain) * (wanted < gain ? Attack : Release);

        ref var place = ref delayed[now++ % Ahead];
        var due = place * gain;
        place = sample;
        return Vector2.Clamp(due, new(-ceiling), new(ceiling));
    }

    void Remember(float peak)
    {
        if (count > 0 && peaks[first].Until < now)
        {
            first = (first + 1) % peaks.Length;
            count -= 1;
        }

        while (count > 0 && peaks[(first + count - 1) % peaks.Length].Peak <= peak)
            count--;

        peaks[(first + count++) % peaks.Length] = (peak, now + Ahead);
    }
}
