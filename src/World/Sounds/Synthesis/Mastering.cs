namespace Kestrova.World.Sounds;

/// <summary>Brings finished sounds to the loudness that their kind has in the game.</summary>
static class Mastering
{
    /// <summary>The highest peak, in decibels relative to full scale.</summary>
    const double Ceiling = -1;

    /// <summary>Decibels relative to full scale. What is quieter at the end of a sound is cut off.</summary>
    const double InaudibleLevel = -66;

    /// <summary>Samples that are kept of any sound: 10 ms.</summary>
    const int MinLength = 480;

    /// <summary>Masters a sound that is heard once: its loudest moment gets this loudness.</summary>
    public static float[] Master(this float[] wave, double loudness)
    {
        wave.HighPass(22);
        for (var pass = 0; pass < 2; pass++)   // the limiter takes a little away
        {
            wave.Multiply(Wave.Gain(loudness - Loudness.Loudest(wave)));
            Limit([wave], Ceiling);
        }

        return wave.Trim();
    }

    /// <summary>Masters a sound that goes on, such as music or an ambience: its average gets this loudness.</summary>
    public static float[][] MasterByAverage(this float[][] channels, double loudness, double ceiling = Ceiling,
        bool isLoop = true)
    {
        for (var pass = 0; pass < 2; pass++)
        {
            var gain = Wave.Gain(loudness - Loudness.Average(channels));
            foreach (var channel in channels)
                channel.Multiply(gain);

            Limit(channels, ceiling, isLoop);
        }

        return channels;
    }

    /// <summary>
    /// Turns down what is louder than the threshold, so that the parts of a piece belong together. Measures the last two seconds first, so that
    /// a loop begins with the level at which it ends.
    /// </summary>
    public static Stereo Compress(this Stereo sound, double threshold, double ratio, double attack, double release)
    {
        var attackRate = 1 - MathF.Exp(-1f / (float)(attack * Wave.SampleRate));
        var releaseRate = 1 - MathF.Exp(-1f / (float)(release * Wave.SampleRate));
        var level = 0f;
        for (var i = -Math.Min(2 * Wave.SampleRate, sound.Length); i < sound.Length; i++)
        {
            var index = i < 0 ? sound.Length + i : i;
            var peak = Math.Max(Math.Abs(sound.Left[index]), Math.Abs(sound.Right[index]));
            level += (peak - level) * (peak > level ? attackRate : releaseRate);
            var over = i < 0 || level < 1e-6f ? 0 : 20 * Math.Log10(level) - threshold;
            if (over <= 0)
                continue;

            var gain = Wave.Gain(-over * (1 - 1 / ratio));
            sound.Left[index] *= gain;
            sound.Right[index] *= gain;
        }

        return sound;
    }

    static float[] Trim(this float[] wave)
    {
        var length = wave.Length;
        var min = Wave.Gain(InaudibleLevel);
        while (length > MinLength && Math.Abs(wave[length - 1]) < min)
            length--;

        return wave[..length].Fade(0, Math.Min(0.02, length / 4.0 / Wave.SampleRate));
    }

    /// <summary>Lets a sound end after <paramref name="seconds"/> at the latest.</summary>
    public static float[] Cut(this float[] wave, double seconds) =>
        wave.Length <= Wave.Frames(seconds) ? wave : wave[..Wave.Frames(seconds)].Fade(0, seconds / 10);

    /// <summary>Pads the sound with silence to this length.</summary>
    public static float[] PadTo(this float[] wave, double seconds)
    {
        Array.Resize(ref wave, Wave.Frames(seconds));
        return wave;
    }

    /// <summary>Limits the peaks. A loop is limited as if it had run before and ran on.</summary>
    static void Limit(float[][] channels, double ceiling, bool isLoop = false)
    {
        var left = channels[0];
        var right = channels[^1];
        var limiter = new Limiter((float)ceiling);
        var frames = left.Length;
        var settle = isLoop ? Math.Min(Wave.SampleRate, left.Length) : 0;
        for (var i = frames - settle; i < frames; i++)
            limiter.Next(new(left[i], right[i]));

        var start = channels.Select(channel => isLoop ? channel[..Limiter.LookAheadSamples] : new float[Limiter.LookAheadSamples]).ToArray();
        for (var i = 0; i < frames + Limiter.LookAheadSamples; i++)
        {
            var sample = i < frames ? new Vector2(left[i], right[i]) : new(start[0][i - frames], start[^1][i - frames]);
            var due = limiter.Next(sample);
            if (i < Limiter.LookAheadSamples)
                continue;

            left[i - Limiter.LookAheadSamples] = due.X;
            right[i - Limiter.LookAheadSamples] = due.Y;
        }
    }
}
