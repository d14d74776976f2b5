namespace Kestrova.World.Sounds;

/// <summary>What comes when the drone calls for help.</summary>
static class Support
{
    public static readonly Recipe[] All =
    [
        Recipe.Once("jet_pass", takes: 2, loudness: -17, seconds: 5.2, JetPass),
        Recipe.Once("siren", takes: 1, loudness: -23, seconds: 5.8, Siren),
    ];

    /// <summary>A jet whose pitch falls as it goes by.</summary>
    static float[] JetPass(Synth synth)
    {
        const double seconds = 3.6;
        const double passTime = 1.5;
        double Pitch(double time) => 1 - 0.22 * Math.Tanh((time - passTime) * 3.2);
        double Nearness(double time) => 1 / (1 + Math.Pow((time - passTime) * 2.1, 2));
        var whine = Wave.Silence(seconds).AddSaw(time => 1750 * Pitch(time), 0, 0.6f)
            .AddSaw(time => 2630 * Pitch(time), 0.3, 0.4f);
        return new Layers
        {
            {
                0, synth.Pink(seconds).BandPass(time => 820 * Pitch(time) * (0.6 + 0.6 * Nearness(time)), 0.5)
                    .Modulate(synth.RandomCurve(seconds, 30), 0.4).Multiply(Nearness).Drive(8)
            },
            { -12, whine.LowPass(5200).Multiply(Nearness) },
            {
                -5, synth.Brown(seconds).LowPass(180).Modulate(synth.RandomCurve(seconds, 20), 0.5)
                    .Multiply(time => Nearness(time - 0.25)), 0.1
            },
        }.Mix().Fade(0.3, 0.8).AddEcho(Reverb.Valley, -15);
    }

    /// <summary>Two horns a minor third apart, far below.</summary>
    static float[] Siren(Synth synth)
    {
        static double Pitch(double time) => 180 + 330 * Math.Sin(Math.PI / 2 * Math.Min(1, time / 1.6))
            * (time < 2.6 ? 1 : Math.Exp(-(time - 2.6) / 1.1));
        return Wave.Silence(4).AddSaw(Pitch, 0, 0.6f, square: true)
            .AddSaw(time => Pitch(time) * 1.2, 0.2, 0.35f, square: true)
            .BandPass(950, 0.6).Drive(4).Fade(0.15, 0.8).AtDistance(500, -6);
    }
}
