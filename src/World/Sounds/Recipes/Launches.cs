using static Kestrova.World.Sounds.Filters;

namespace Kestrova.World.Sounds;

/// <summary>What leaves the drone and isn't a shell.</summary>
static class Launches
{
    public static readonly Recipe[] All =
    [
        Recipe.Once("rocket_launch", takes: 4, loudness: -18, seconds: 1.6, synth => Rocket(synth, isMissile: false)),
        Recipe.Once("missile_launch", takes: 3, loudness: -17, seconds: 2.8, synth => Rocket(synth, isMissile: true)),
        Recipe.Loop("missile_flight", loudness: -27, seconds: 3, Flight),
        Recipe.Once("bomb_drop", takes: 2, loudness: -22, seconds: 1.65, Bomb),
        Recipe.Once("solar_cannon", takes: 1, loudness: -15, seconds: 3.8, Beam),
        Recipe.Once("flares", takes: 3, loudness: -20, seconds: 1.7, Flares),
    ];

    /// <summary>A missile drops off its rail and then lights.</summary>
    public static float[] Rocket(Synth synth, bool isMissile)
    {
        var (seconds, ignitionDelay) = isMissile ? (2.6, 0.09) : (1.15, 0);
        var rail = new Layers
        {
            { 0, Wave.Struck(0.3, (310, 0, 0.12), (835, -3, 0.09), (2140, -8, 0.05)) },
            { -3, synth.White(0.04).LowPass(2600).Decay(0.0005, 0.03) },
        }.Mix();
        var ignition = new Layers
        {
            { 0, Wave.Blast(isMissile ? 4 : 2.4).Drive(8) },
            { -3, synth.White(0.3).LowPass(Fall(7000, 500, 0.05)).Decay(0.001, 0.16).Drive(10) },
        }.Mix();
        var roar = synth.Pink(seconds)
            .BandPass(Fall(synth.Random.Vary(isMissile ? 1900 : 2600, 8), isMissile ? 380 : 520, seconds * 0.28), 0.55)
            .Modulate(synth.RandomCurve(seconds, 38), 0.45).Drive(11, 0.25)
            .ApplyEnvelope((0, -30), (0.03, 0), (seconds * 0.3, -5), (seconds * 0.65, -17), (seconds, -52));
        var hiss = synth.White(seconds).HighPass(3000).Modulate(synth.RandomCurve(seconds, 60), 0.5)
            .ApplyEnvelope((0, -24), (0.02, 0), (seconds * 0.3, -14), (seconds, -60));
        var rumble = synth.Brown(seconds).LowPass(150).Modulate(synth.RandomCurve(seconds, 24), 0.5).Drive(6)
            .ApplyEnvelope((0, -20), (0.05, 0), (seconds * 0.5, -8), (seconds, -46));
        return new Layers
        {
            { isMissile ? -10 : -16, rail },
            { -2, ignition, ignitionDelay },
            { -1, roar, ignitionDelay + 0.008 },
            { -15, hiss, ignitionDelay + 0.008 },
            { -3, rumble, ignitionDelay + 0.01 },
        }.Mix().Drive(4).AddEcho(Reverb.Field, -17);
    }

    static float[] Flight(Synth synth, double seconds) => new Layers
    {
        { 0, synth.Pink(seconds).BandPass(620, 0.5).Modulate(synth.RandomCurve(seconds, 33), 0.5).Drive(10, 0.3) },
        { -11, synth.White(seconds).BandPass(3600, 0.6).Modulate(synth.RandomCurve(seconds, 55), 0.6) },
        { -4, synth.Brown(seconds).LowPass(170).Modulate(synth.RandomCurve(seconds, 21), 0.5) },
    }.Mix();

    static float[] Bomb(Synth synth)
    {
        var release = new Layers
        {
            { 0, Wave.Struck(0.3, (240, 0, 0.12), (690, -2, 0.08), (1720, -7, 0.05)) },
            { -4, synth.White(0.05).LowPass(2000).Decay(0.001, 0.03) },
        }.Mix();
        return new Layers { { -3, release }, { -6, Whistle(synth, 1.5), 0.12 } }.Mix();
    }

    static float[] Whistle(Synth synth, double seconds)
    {
        var tone = Wave.Sine(seconds, from: 1750, to: 640, seconds * 0.8).Modulate(synth.RandomCurve(seconds, 15), 0.3);
        var air = synth.White(seconds).BandPass(Fall(1750, 640, seconds * 0.8), 7);
        return new Layers { { -8, tone }, { 0, air } }.Mix()
            .ApplyEnvelope((0, -40), (seconds * 0.25, -4), (seconds * 0.8, -2), (seconds, -40));
    }

    /// <summary>Six pops, each with its fizz.</summary>
    static float[] Flares(Synth synth)
    {
        var layers = new Layers();
        var start = 0.0;
        for (var i = 0; i < 6; i++)
        {
            layers.Add(-2 - i * 0.8, new Layers
            {
                { 0, synth.White(0.12).LowPass(Fall(3800, 500, 0.015)).Decay(0.0006, 0.06).Drive(8) },
                { -1, Wave.Sine(0.14, from: 230, synth.Random.Vary(88, 8), time: 0.012).Decay(0.001, 0.09) },
            }.Mix(), start);
            layers.Add(-13 - i, synth.White(1.3).BandPass(4600, 0.6).Modulate(synth.RandomCurve(1.3, 70), 0.8)
                .ApplyEnvelope((0, -12), (0.05, 0), (0.35, -9), (1.3, -50)), start + 0.01);
            start += synth.Random.Vary(0.085, 14);
        }

        return layers.Mix().AddEcho(Reverb.Field, -20);
    }

    /// <summary>A charge that rises, then a burning column.</summary>
    static float[] Beam(Synth synth)
    {
        const double charging = 1.2;
        const double burning = 2.4;
        const double hertz = 73.4;
        var charge = Wave.Silence(charging).AddSaw(time => 55 * Math.Pow(2, time * 2.6), 0, 0.5f)
            .AddSaw(time => 55.6 * Math.Pow(2, time * 2.6), 0.3, 0.5f)
            .LowPass(time => 200 + 2600 * time * time, 2).ApplyEnvelope((0, -30), (1.1, 0), (1.2, -30));
        var column = Wave.Silence(burning).AddSaw(hertz * 0.993, 0.837, 0.4f).AddSaw(hertz, 0.9, 0.4f)
            .AddSaw(hertz * 1.008, 0.072, 0.4f)
            .LowPass(1500, 1.2).Modulate(synth.RandomCurve(burning, 50), 0.4).Drive(14).Decay(0.004, 3.4);
        return new Layers
        {
            { -6, charge },
            { 0, column, 1.15 },
            {
                -3, synth.White(burning).BandPass(Fall(5200, 900, 0.5), 0.6).Modulate(synth.RandomCurve(burning, 44), 0.7)
                    .Decay(0.003, 2.6),
                1.15
            },
            { -2, Wave.Sine(2, from: 120, to: 41, time: 0.09).Decay(0.002, 1.8).Drive(6), 1.15 },
        }.Mix().Drive(5).AddEcho(Reverb.Field, -14);
    }
}
