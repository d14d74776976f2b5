using static Kestrova.World.Sounds.Filters;

namespace Kestrova.World.Sounds;

/// <summary>From a rocket to the strategic missile.</summary>
static class Explosions
{
    /// <summary><paramref name="Rank"/> 0 is the smallest. The fire burns for <paramref name="Burns"/> seconds.</summary>
    sealed record Size(int Rank, double Burns, double Blast, double Bass);

    static readonly Size small = new(0, 0.7, 2.6, 78);
    static readonly Size medium = new(1, 1.25, 4.6, 58);
    static readonly Size large = new(2, 2.1, 8, 44);
    static readonly Size strategic = new(3, 4.4, 16, 33);

    static readonly Recipe smallAfar = Recipe.Once("boom_s_far", 3, -27, 3.2, synth => Burst(synth, small).AtDistance(700, -7));
    static readonly Recipe mediumAfar = Recipe.Once("boom_m_far", 3, -25, 3.5, synth => Burst(synth, medium).AtDistance(900, -6));
    static readonly Recipe largeAfar = Recipe.Once("boom_l_far", 3, -22, 5, synth => Burst(synth, large).AtDistance(1200, -5));

    public static readonly Recipe[] All =
    [
        Recipe.Once("boom_s", 5, -18.5, 1.5, synth => Burst(synth, small), smallAfar),
        Recipe.Once("boom_m", 5, -15.5, 2.2, synth => Burst(synth, medium), mediumAfar),
        Recipe.Once("boom_l", 4, -12.5, 4, synth => Burst(synth, large), largeAfar),
        Recipe.Once("boom_icbm", 1, -10, 7.5, synth => Burst(synth, strategic)),
        smallAfar, mediumAfar, largeAfar,
    ];

    public static float[] Medium(Synth synth) => Burst(synth, medium);
    public static float[] Large(Synth synth) => Burst(synth, large);

    static float[] Burst(Synth synth, Size size)
    {
        var dice = synth.Dice;
        var rank = size.Rank;
        var burns = size.Burns;
        var crack = synth.White(0.2).HighPass(1500).Decay(0.0003, 0.06 + 0.03 * rank);
        var blast = Wave.Blast(dice.About(size.Blast, 8)).Drive(11).LowPass(5200);
        var fire = synth.White(burns * 1.5)
            .LowPass(Fall(dice.About(6800 - 700 * rank, 10), 330 - 40 * rank, burns * 0.09), 0.6)
            .HighPass(70).Times(synth.Flutter(burns * 1.5, 19), 0.45).Decay(0.001, burns).Drive(14);
        var punch = synth.White(burns).BandPass(dice.About(360 - 60 * rank, 8), 0.9).Decay(0.001, burns * 0.42)
            .Drive(11);
        var rumble = synth.Brown(burns * 2).LowPass(Fall(300, 110, burns * 0.4)).HighPass(38)
            .Times(synth.Flutter(burns * 2, 9), 0.6)
            .Decay(0.04, burns * 1.7).Drive(7);
        var bass = Wave.Sine(burns, dice.About(size.Bass * 2.6, 5), size.Bass, burns * 0.06)
            .Times(synth.Flutter(burns, 24), 0.5)
            .Decay(0.002, burns * 0.6).Drive(7);
        var dirt = synth.Clicks(burns * 2, time =>
            2600 * Math.Exp(-time / (burns * 0.32)) * Math.Min(1, time / (burns * 0.15)))
            .BandPass(dice.About(2100, 20)).LowPass(5000).Decay(0.02, burns * 1.5);
        var clods = synth.Clicks(burns * 2, time =>
            420 * Math.Exp(-time / (burns * 0.35)) * Math.Min(1, time / (burns * 0.25)))
            .BandPass(430, 1.6).LowPass(1100).Decay(0.02, burns * 1.5);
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
        }.Mix().Drive(6).AddEcho(rank > 1 ? Space.Valley : Space.Field, -15);
    }
}
