using static Kestrova.World.Sounds.Filters;

namespace Kestrova.World.Sounds;

/// <summary>The drone's cannons: heavy and dry. The crack is the shell, the blast the barrel, the clack the breech.</summary>
static class Guns
{
    sealed record Calibre
    {
        /// <summary>Seconds that the body of the shot lasts.</summary>
        public double Body { get; init; }

        /// <summary>Milliseconds of the blast's first push.</summary>
        public double Blast { get; init; }

        /// <summary>Hertz that the bass falls to.</summary>
        public double Bass { get; init; }

        /// <summary>Hertz of the bark.</summary>
        public double Bark { get; init; }

        /// <summary>Hertz of the lowest and the highest tone of the gas.</summary>
        public (double Low, double High) Gas { get; init; }

        /// <summary>Seconds until the breech closes.</summary>
        public double Breech { get; init; }

        /// <summary>Factor on the pitch of the breech; a heavier one sounds lower.</summary>
        public double BreechPitch { get; init; }

        /// <summary>Decibels of the breech's two clacks.</summary>
        public (double First, double Second) Clack { get; init; }

        /// <summary>Decibels of the bass.</summary>
        public double BassLevel { get; init; }

        /// <summary>Decibels by which the whole shot is overdriven.</summary>
        public double Drive { get; init; }

        /// <summary>Seconds until the crack has died away.</summary>
        public double Crack { get; init; }
    }

    static readonly Calibre light = new()
        {
            Body = 0.085, Blast = 1.1, Bass = 92, Bark = 620, Gas = (190, 700), Breech = 0.030, BreechPitch = 1,
            Clack = (-14, -19), BassLevel = -4, Drive = 4, Crack = 0.03,
        };
    static readonly Calibre medium = new()
        {
            Body = 0.17, Blast = 1.9, Bass = 70, Bark = 430, Gas = (140, 480), Breech = 0.085, BreechPitch = 0.78,
            Clack = (-14, -18), BassLevel = -2.5, Drive = 5, Crack = 0.04,
        };
    static readonly Calibre heavy = new()
        {
            Body = 0.36, Blast = 3.6, Bass = 52, Bark = 290, Gas = (95, 300), Breech = 0.21, BreechPitch = 0.55,
            Clack = (-13, -16), BassLevel = -1, Drive = 6, Crack = 0.05,
        };

    public static readonly Recipe[] All =
    [
        Recipe.Once("gun30", takes: 6, loudness: -20, seconds: 0.3, synth => Shot(synth, light).AddEcho(Reverb.Room, -16)),
        Recipe.Once("gun40", takes: 5, loudness: -17, seconds: 1.2, synth => Shot(synth, medium).AddEcho(Reverb.Field, -17)),
        Recipe.Once("gun105", takes: 4, loudness: -14, seconds: 1.5, synth => Shot(synth, heavy).AddEcho(Reverb.Field, -14)),

        // what comes back from the field when a burst ends
        Recipe.Once("gun30_tail", takes: 2, loudness: -29, seconds: 1.3, synth =>
            Reverb.Field.GetEcho(Shot(synth, light).AddEcho(Reverb.Room, -16)).LowPass(2400).Fade(0.01, 0.2)),
    ];

    public static float[] Medium(Synth synth) => Shot(synth, medium);

    static float[] Shot(Synth synth, Calibre gun)
    {
        var random = synth.Random;
        var body = gun.Body;
        var crack = synth.White(0.06).HighPass(1900).Decay(0.0002, random.Vary(gun.Crack, 15));
        var blast = Wave.Blast(random.Vary(gun.Blast, 8)).Drive(9).LowPass(6500);
        var gas = synth.White(body * 4).LowPass(Fall(random.Vary(7000, 12), gun.Gas.High, body * 0.3))
            .HighPass(gun.Gas.Low)
            .Decay(0.0006, random.Vary(body * 2, 10)).Drive(12);
        var bark = synth.White(body * 3).BandPass(random.Vary(gun.Bark, 7), 1.3).Decay(0.0008, body * 1.6).Drive(9);
        var bass = Wave.Sine(body * 3, random.Vary(gun.Bass * 3.4, 6), gun.Bass, body * 0.16)
            .Modulate(synth.RandomCurve(body * 3, 70), 0.5)
            .Decay(0.001, body * 1.5).Drive(6);
        var breech = Breech(synth, gun.BreechPitch);
        return new Layers
        {
            { -8, crack },
            { 0, blast },
            { -2, gas },
            { -2, bark, 0.0005 },
            { gun.BassLevel, bass, 0.001 },
            { gun.Clack.First, breech, random.Vary(gun.Breech, 12) },
            { gun.Clack.Second, breech, random.Vary(gun.Breech * 2.1, 10) },
        }.Mix().Drive(gun.Drive);
    }

    static float[] Breech(Synth synth, double pitch)
    {
        var random = synth.Random;
        return new Layers
        {
            {
                0, Wave.Struck(0.5, (random.Vary(742 * pitch, 4), 0, 0.09 / pitch / pitch),
                    (random.Vary(1630 * pitch, 4), -3, 0.07 / pitch / pitch),
                    (random.Vary(2890 * pitch, 4), -5, 0.05 / pitch / pitch),
                    (random.Vary(4720 * pitch, 4), -9, 0.03 / pitch))
            },
            { -6, synth.White(0.03).BandPass(2400 * pitch, 1).Decay(0.0008, 0.02 / pitch) },
        }.Mix();
    }
}
