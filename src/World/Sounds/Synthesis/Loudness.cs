namespace Kestrova.World.Sounds;

/// <summary>How loud sounds are to people, in LUFS as ITU-R BS.1770 measures it.</summary>
static class Loudness
{
    /// <summary>Samples from one measurement to the next: 100 ms.</summary>
    const int Hop = Wave.SampleRate / 10;

    /// <summary>Hops that are measured together.</summary>
    const int Window = 4;

    /// <summary>LUFS below which a moment is a pause.</summary>
    const double AbsoluteGate = -70;

    /// <summary>LUFS from the average down to the quietest moments that count.</summary>
    const double RelativeGate = -10;

    /// <summary>Decibels that a mono sound gains, as two loudspeakers play it.</summary>
    const double StereoGain = 3.01;

    /// <summary>The loudest 400 ms.</summary>
    public static double Loudest(params float[][] channels) => Level(Windows(channels).Max()) + GetMonoCorrection(channels);

    /// <summary>The average loudness, without pauses.</summary>
    public static double Average(params float[][] channels)
    {
        var heard = Windows(channels).Where(power => Level(power) > AbsoluteGate).ToArray();
        if (heard.Length == 0)
            return double.NegativeInfinity;

        var min = Level(heard.Average()) + RelativeGate;
        return Level(heard.Where(power => Level(power) > min).Average()) + GetMonoCorrection(channels);
    }

    static double GetMonoCorrection(float[][] channels) => channels.Length == 1 ? StereoGain : 0;

    static double Level(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    static IEnumerable<double> Windows(float[][] channels)
    {
        var hops = new double[Math.Max(1, (channels[0].Length + Hop - 1) / Hop)];
        foreach (var channel in channels)
            AddPower(channel, hops);

        for (var last = 0; last < hops.Length + Window - 1; last++)
        {
            var sum = 0.0;
            for (var i = Math.Max(0, last - Window + 1); i <= last && i < hops.Length; i++)
                sum += hops[i];

            yield return sum / (Window * Hop);
        }
    }

    /// <summary>Adds the power of the sound after the two filters that stand for head and ear.</summary>
    static void AddPower(float[] wave, double[] hops)
    {
        var head = new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
        var ear = new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621);
        for (var i = 0; i < wave.Length; i++)
        {
            var sample = ear.Next(head.Next(wave[i]));
            hops[i / Hop] += sample * sample;
        }
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double in1;
        double in2;
        double out1;
        double out2;

        public double Next(double sample)
        {
            var result = b0 * sample + b1 * in1 + b2 * in2 - a1 * out1 - a2 * out2;
            in2 = in1;
            in1 = sample;
            out2 = out1;
            out1 = result;
            return result;
        }
    }
}
