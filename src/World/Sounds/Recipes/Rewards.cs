using static Kestrova.World.Sounds.Tones;

namespace Kestrova.World.Sounds;

/// <summary>What it sounds like to get something.</summary>
static class Rewards
{
    public static readonly Recipe[] All =
    [
        Recipe.Once("purchase", takes: 1, loudness: -22, seconds: 0.8, synth => new Layers
        {
            { -3, Clack(synth, 900, 1350) },
            { -1, Sequence(0.075, hertz => Bell(hertz, 0.7), D5, A5, D6), 0.07 },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("upgrade", takes: 1, loudness: -21, seconds: 1.25, synth => new Layers
        {
            { -6, Ratchet() },
            { -2, Clack(synth, 420, 640), 0.24 },
            { -1, Sequence(0.07, hertz => Bell(hertz, 0.9), D5, F5, A5, D6), 0.27 },
            { -8, Sweep(synth, 0.4, from: 300, to: 3000), 0.05 },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("unlock", takes: 1, loudness: -23, seconds: 1.1, synth => new Layers
        {
            { -3, Ratchet() },
            { 0, Clack(synth, 300, 480), 0.27 },
            { -2, Sequence(0.09, hertz => Bell(hertz, 0.8), G5, D6), 0.33 },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("achievement", takes: 1, loudness: -23, seconds: 1, synth => new Layers
        {
            { 0, Sequence(0.07, hertz => Bell(hertz, 1), A5, C6, F6) },
            { -8, Sweep(synth, 0.3, from: 800, to: 4200) },
        }.Mix().AddEcho(Reverb.Room, -14)),
        Recipe.Once("level_up", takes: 1, loudness: -19, seconds: 2.5, LevelUp),
        Recipe.Loop("count_roll", loudness: -31, seconds: 0.5, (_, seconds) => Repeat(seconds, 0.0625, i => new Layers
        {
            { 0, Bell(i % 2 == 0 ? A6 : D6 * 1.335, 0.06) },
            { -6, Tick(new Synth(5), 4200, 4) },
        }.Mix())),
        Recipe.Once("count_end", takes: 1, loudness: -23, seconds: 0.7, synth => new Layers
        {
            { 0, Bell(D6, 0.8) },
            { -3, Bell(A5, 0.7) },
            { -8, Tick(synth, 3200) },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("cash", takes: 2, loudness: -24, seconds: 0.45, Coins),
    ];

    static float[] LevelUp(Synth synth)
    {
        var thump = new Layers
        {
            { 0, synth.White(0.2).BandPass(420).Decay(0.0008, 0.12).Drive(8) },
            { -4, Wave.Sine(0.3, from: 260, to: 98, time: 0.02).Decay(0.001, 0.2) },
        }.Mix();
        var chord = new Layers { { 0, Bell(F6, 1.6) }, { -2, Bell(A5, 1.6) }, { -4, Tone(D5, 1.4, 0.05) } }.Mix();
        return new Layers
        {
            { -4, Sweep(synth, 0.45, from: 250, to: 3200) },
            { -1, thump, 0.4 },
            { -1, Sequence(0.08, hertz => Bell(hertz, 1.5), D5, F5, A5, D6), 0.4 },
            { -3, chord, 0.72 },
        }.Mix().AddEcho(Reverb.Hall, -17);
    }

    static float[] Coins(Synth synth)
    {
        var random = synth.Random;
        var layers = new Layers();
        for (var i = 0; i < 7; i++)
        {
            var start = i * 0.045 + random.NextSingle() * 0.02;
            layers.Add(-i, Wave.Struck(0.4, (random.Vary(3150, 9), 0, 0.16), (random.Vary(5230, 7), -3, 0.12),
                (random.Vary(7600, 7), -7, 0.08)), start);
        }

        layers.Add(-4, Sequence(0.06, hertz => Tone(hertz, 0.25), A5, D6));
        return layers.Mix().AddEcho(Reverb.Room, -20);
    }
}
