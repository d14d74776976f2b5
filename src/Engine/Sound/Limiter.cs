namespace Engine;

/// <summary>Keeps sounds below a peak, in decibels. It delays all samples by 3 ms, so that the volume is down before a shot is heard.</summary>
public sealed class Limiter(float peak)
{
    public const int LookAheadSamples = 144;

    // The share of the way to the new gain that each sample goes
    const float AttackRate = 1 / 36f;
    const float ReleaseRate = 1 / (0.09f * Sound.SampleRate);

    readonly float ceiling = MixerSettings.ToGain(peak);
    readonly Vector2[] delayed = new Vector2[LookAheadSamples];

    /// <summary>Peaks that may still be the highest of the window, highest first, and the last sample for which each counts.</summary>
    readonly (float Peak, long Until)[] peaks = new (float, long)[LookAheadSamples + 1];

    long sampleIndex;
    int first;
    int count;
    float gain = 1;

    /// <summary>Takes a sample, and returns the one of 3 ms ago, which is no louder than the peak.</summary>
    public Vector2 Next(Vector2 sample)
    {
        if (!float.IsFinite(sample.X + sample.Y))   // or nothing would be heard any more
            sample = default;

        Remember(MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y)));
        var targetGain = MathF.Min(1, ceiling / peaks[first].Peak);
        gain += (targetGain - gain) * (targetGain < gain ? AttackRate : ReleaseRate);

        ref var slot = ref delayed[sampleIndex % LookAheadSamples];
        sampleIndex++;
        var due = slot * gain;
        slot = sample;
        return Vector2.Clamp(due, new(-ceiling), new(ceiling));
    }

    void Remember(float peak)
    {
        if (count > 0 && peaks[first].Until < sampleIndex)
        {
            first = (first + 1) % peaks.Length;
            count--;
        }

        while (count > 0 && peaks[(first + count - 1) % peaks.Length].Peak <= peak)
            count--;

        peaks[(first + count) % peaks.Length] = (peak, sampleIndex + LookAheadSamples);
        count++;
    }
}
