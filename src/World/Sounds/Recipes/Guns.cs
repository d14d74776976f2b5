using static Kestrova.World.Sounds.Filters;

namespace Kestrova.World.Sounds;

/// <summary>The drone's cannons: heavy and dry. The crack is the shell, the blast the barrel, the clack the breech.</summary>
static class Guns
{
    sealed record Calibre
    {
        /// <summary>Seconds that the body of the shot lasts, and milliseconds of the blast.</summary>
        public double Body { get; init; }
        public double Blast { get; init; }

        /// <summary>Hertz of its bass, its bark, and the highest and lowest tones of the gas.</summary>
        public double Bass { get; init; }
        public double Bark { get; init; }
        public (double Low, double High) Gas { get; init; }

        /// <summary>Seconds until the breech closes, how heavy it is, and its level.</summary>
        public double Breech { get; init; }
        public double Weight { get; init; }
        public (double First, double Second) Clack { get; init; }

        /// <summary>Decibels.</summary>
        public double BassLevel { get; init; }
        public double Drive { get; init; }

        public double Crack { get; init; }
    }

    static readonly Calibre light = new()
        {
            Body = 0.085, Blast = 1.1, Bass = 92, Bark = 620, Gas = (190, 700), Breech = 0.030, Weight = 1,
            Clack = (-14, -19), BassLevel = -4, Drive = 4, Crack = 0.03,
        };
    static readonly Calibre medium = new()
        {
            Body = 0.17, Blast = 1.9, Bass = 70, Bark = 430, Gas = (140, 480), Breech = 0.085, Weight = 0.78,
            Clack = (-14, -18), BassLevel = -2.5, Drive = 5, Crack = 0.04,
        };
    static readonly Calibre heavy = new()
        {
            Body = 0.36, Blast = 3.6, Bass = 52, Bark = 290, Gas = (95, 300), Breech = 0.21, Weight = 0.55,
            Clack = (-13, -16), BassLevel = -1, Drive = 6, Crack = 0.05,
        };

    public static readonly Recipe[] All =
    [
        Recipe.Once("gun30", 6, -20, 0.3, synth => Shot(synth, light).AddEcho(Space.Room, -16)),
        Recipe.Once("gun40", 5, -17, 1.2, synth => Shot(synth, medium).AddEcho(Space.Field, -17)),
        Recipe.Once("gun105", 4, -14, 1.5, synth => Shot(synth, heavy).AddEcho(Space.Field, -14)),

        // what comes back from the field when a burst ends
        Recipe.Once("gun30_tail", 2, -29, 1.3, synth =>
            Space.Field.Answer(Shot(synth, light).AddEcho(Space.Room, -16)).LowPass(2400).Fade(0.01, 0.2)),
    ];

    public static float[] Medium(Synth synth) => Shot(synth, medium);

    static float[] Shot(Synth synth, Calibre gun)
    {
        var dice = synth.Dice;
        var body = gun.Body;
        var crack = synth.White(0.06).HighPass(1900).Decay(0.0002, dice.About(gun.Crack, 15));
        var blast = Wave.Blast(dice.About(gun.Blast, 8)).Drive(9).LowPass(6500);
        var gas = synth.White(body * 4).LowPass(Fall(dice.About(7000, 12), gun.Gas.High, body * 0.3))
            .HighPass(gun.Gas.Low)
            .Decay(0.0006, dice.About(body * 2, 10)).Drive(12);
        var bark = synth.White(body * 3).BandPass(dice.About(gun.Bark, 7), 1.3).Decay(0.0008, body * 1.6).Drive(9);
        var bass = Wave.Sine(body * 3, dice.About(gun.Bass * 3.4, 6), gun.Bass, body * 0.16)
            .Times(synth.Flutter(body * 3, 70), 0.5)
            .Decay(0.001, body * 1.5).Drive(6);
        var breech = Breech(synth, gun.Weight);
        return new Layers
        {
            { -8, crack },
            { 0, blast },
            { -2, gas },
            { -2, bark, 0.0005 },
            { gun.BassLevel, bass, 0.001 },
            { gun.Clack.First, breech, dice.About(gun.Breech, 12) },
            { gun.Clack.Second, breech, dice.About(gun.Breech * 2.1, 10) },
        }.Mix().Drive(gun.Drive);
    }

    static float[] Breech(Synth synth, double weight)
    {
        var dice = synth.Dice;
        return new Layers
        {
            {
                0, Wave.Struck(0.5, (dice.About(742 * weight, 4), 0, 0.09 / weight / weight),
                    (dice.About(1630 * weight, 4), -3, 0.07 / weight / weight),
                    (dice.About(2890 * weight, 4), -5, 0.05 / weight / weight),
                    (dice.About(4720 * weight, 4), -9, 0.03 / weight))
            },
            { -6, synth.White(0.03).BandPass(2400 * weight, 1).Decay(0.0008, 0.02 / weight) },
        }.Mix();
    }
}
