namespace Kestrova.World.Sounds;

/// <summary>Filters of 12 dB an octave, whose cutoff may move. They change the sound that they are given.</summary>
static class Filters
{
    enum Kind { Low, Band, High }

    /// <summary>Samples after which the cutoff moves.</summary>
    const int UpdateInterval = 32;

    public static float[] LowPass(this float[] wave, double hertz, double q = 0.7) =>
        Run(wave, Kind.Low, _ => hertz, q);
    public static float[] BandPass(this float[] wave, double hertz, double q = 0.7) =>
        Run(wave, Kind.Band, _ => hertz, q);
    public static float[] HighPass(this float[] wave, double hertz, double q = 0.7) =>
        Run(wave, Kind.High, _ => hertz, q);
    public static float[] LowPass(this float[] wave, Func<double, double> hertz, double q = 0.7) =>
        Run(wave, Kind.Low, hertz, q);
    public static float[] BandPass(this float[] wave, Func<double, double> hertz, double q = 0.7) =>
        Run(wave, Kind.Band, hertz, q);

    /// <summary>A cutoff that falls; <paramref name="time"/> is how long it takes for two thirds of the way.</summary>
    public static Func<double, double> Fall(double from, double to, double time) =>
        seconds => to + (from - to) * Math.Exp(-seconds / time);

    /// <summary>Makes the sound louder or softer around a pitch.</summary>
    public static float[] BellFilter(this float[] wave, double hertz, double decibels, double q = 0.8)
    {
        var band = wave.Copy().BandPass(hertz, q);
        var gain = Wave.Gain(decibels) - 1;
        for (var i = 0; i < wave.Length; i++)
            wave[i] += band[i] * gain;

        return wave;
    }

    /// <summary>A state-variable filter, which stays stable however its cutoff moves.</summary>
    static float[] Run(float[] wave, Kind kind, Func<double, double> hertz, double q)
    {
        var damping = (float)(1 / q);
        var state1 = 0f;
        var state2 = 0f;
        var a = 0f;
        var b = 0f;
        var c = 0f;
        for (var i = 0; i < wave.Length; i++)
        {
            if (i % UpdateInterval == 0)
            {
                var frequency = Math.Clamp(hertz(i / (double)Wave.SampleRate), 10, Wave.SampleRate * 0.45);
                var cutoff = (float)Math.Tan(Math.PI * frequency / Wave.SampleRate);
                a = 1 / (1 + cutoff * (cutoff + damping));
                b = cutoff * a;
                c = cutoff * b;
            }

            var rest = wave[i] - state2;
            var band = a * state1 + b * rest;
            var low = state2 + b * state1 + c * rest;
            state1 = 2 * band - state1;
            state2 = 2 * low - state2;
            wave[i] = kind switch
            {
                Kind.Low => low,
                Kind.Band => damping * band,
                _ => wave[i] - damping * band - low,
            };
        }

        return wave;
    }
}
