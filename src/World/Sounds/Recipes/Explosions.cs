using static Kestrova.World.Sounds.Filters;

namespace Kestrova.World.Sounds;

/// <summary>Explosions, from that of a rocket to that of the strategic missile.</summary>
static class Explosions
{
    /// <summary>
    /// <paramref name="Rank"/> 0 is the smallest. The fire burns for <paramref name="FireDuration"/> seconds, the blast pushes for
    /// <paramref name="Blast"/> milliseconds, and <paramref name="Bass"/> is in hertz.
    /// </summary>
    sealed record Size(int Rank, double FireDuration, double Blast, double Bass);

    static readonly Size small = new(Rank: 0, FireDuration: 0.7, Blast: 2.6, Bass: 78);
    static readonly Size medium = new(Rank: 1, FireDuration: 1.25, Blast: 4.6, Bass: 58);
    static readonly Size large = new(Rank: 2, FireDuration: 2.1, Blast: 8, Bass: 44);
    static readonly Size strategic = new(Rank: 3, FireDuration: 4.4, Blast: 16, Bass: 33);

    static readonly Recipe smallAfar = Recipe.Once("boom_s_far", takes: 3, loudness: -27, seconds: 3.2, synth => Burst(synth, small).AtDistance(700, -7));
    static readonly Recipe mediumAfar = Recipe.Once("boom_m_far", takes: 3, loudness: -25, seconds: 3.5, synth => Burst(synth, medium).AtDistance(900, -6));
    static readonly Recipe largeAfar = Recipe.Once("boom_l_far", takes: 3, loudness: -22, seconds: 5, synth => Burst(synth, large).AtDistance(1200, -5));

    public static readonly Recipe[] All =
    [
        Recipe.Once("boom_s", takes: 5, loudness: -18.5, seconds: 1.5, synth => Burst(synth, small), smallAfar),
        Recipe.Once("boom_m", takes: 5, loudness: -15.5, seconds: 2.2, synth => Burst(synth, medium), mediumAfar),
        Recipe.Once("boom_l", takes: 4, loudness: -12.5, seconds: 4, synth => Burst(synth, large), largeAfar),
        Recipe.Once("boom_icbm", takes: 1, loudness: -10, seconds: 7.5, synth => Burst(synth, strategic)),
        smallAfar, mediumAfar, largeAfar,
    ];

    public static float[] Medium(Synth synth) => Burst(synth, medium);
    public static float[] Large(Synth synth) => Burst(synth, large);

    static float[] Burst(Synth synth, Size size)
    {
        var random = synth.Random;
        var rank = size.Rank;
        var fireDuration = size.FireDuration;
        var crack = synth.White(0.2).HighPass(1500).Decay(0.0003, 0.06 + 0.03 * rank);
        var blast = Wave.Blast(random.Vary(size.Blast, 8)).Drive(11).LowPass(5200);
        var fire = synth.White(fireDuration * 1.5)
            .LowPass(Fall(random.Vary(6800 - 700 * rank, 10), 330 - 40 * rank, fireDuration * 0.09), 0.6)
            .HighPass(70).Modulate(synth.RandomCurve(fireDuration * 1.5, 19), 0.45).Decay(0.001, fireDuration).Drive(14);
        var punch = synth.White(fireDuration).BandPass(random.Vary(360 - 60 * rank, 8), 0.9).Decay(0.001, fireDuration * 0.42)
            .Drive(11);
        var rumble = synth.Brown(fireDuration * 2).LowPass(Fall(300, 110, fireDuration * 0.4)).HighPass(38)
            .Modulate(synth.RandomCurve(fireDuration * 2, 9), 0.6)
            .Decay(0.04, fireDuration * 1.7).Drive(7);
        var bass = Wave.Sine(fireDuration, random.Vary(size.Bass * 2.6, 5), size.Bass, fireDuration * 0.06)
            .Modulate(synth.RandomCurve(fireDuration, 24), 0.5)
            .Decay(0.002, fireDuration * 0.6).Drive(7);
        var dirt = synth.Clicks(fireDuration * 2, time =>
            2600 * Math.Exp(-time / (fireDuration * 0.32)) * Math.Min(1, time / (fireDuration * 0.15)))
            .BandPass(random.Vary(2100, 20)).LowPass(5000).Decay(0.02, fireDuration * 1.5);
        var clods = synth.Clicks(fireDuration * 2, time =>
            420 * Math.Exp(-time / (fireDuration * 0.35)) * Math.Min(1, time / (fireDuration * 0.25)))
            .BandPass(430, 1.6).LowPass(1100).Decay(0.02, fireDuration * 1.5);
        return new Layers
        {
            { -6 - rank, crack },
            { 0, blast },
            { -1.5, fire },
            { -3, punch, 0.001 },
            { -5 + 1.3 * rank, rumble, 0.02 },
            { -4, bass, 0.001 },
            { -19, dirt, 0.05 },
            { -15, clods, 0.1 },
        }.Mix().Drive(6).AddEcho(rank > 1 ? Reverb.Valley : Reverb.Field, -15);
    }
}
