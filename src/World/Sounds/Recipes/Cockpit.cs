using static Kestrova.World.Sounds.Tones;

namespace Kestrova.World.Sounds;

/// <summary>What the drone tells its pilot.</summary>
static class Cockpit
{
    public static readonly Recipe[] All =
    [
        Recipe.Once("lock_seek", takes: 1, loudness: -27, seconds: 0.06, _ => Beep(A5, 0.06)),
        Recipe.Loop("lock_tone", loudness: -27, seconds: 0.5, (_, seconds) =>
            new Layers { { 0, Wave.Sine(seconds, 1200) }, { -15, Wave.Sine(seconds, 2400) } }.Mix()
                .Multiply(time => 0.8 + 0.2 * Math.Cos(Math.Tau * 24 * time))),
        Recipe.Loop("warn_missile", loudness: -21, seconds: 0.5, (_, seconds) =>
            Repeat(seconds, 0.125, i => Beep(i % 2 == 0 ? F6 : D6, 0.085))),
        Recipe.Once("warn_aa", takes: 1, loudness: -23, seconds: 0.45, _ => Sequence(0.16, hertz => Beep(hertz, 0.11), C6, C6, C6)),
        Recipe.Loop("low_health", loudness: -25, seconds: 1.2, (_, seconds) => Repeat(seconds, 1.2, _ => Heartbeat())),
        Recipe.Once("reload_done", takes: 2, loudness: -24, seconds: 0.35, synth => new Layers
        {
            { 0, Clack(synth, 620, 450) },
            { -8, Sequence(0.06, hertz => Tone(hertz, 0.12), D5, A5), 0.09 },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("overheat", takes: 1, loudness: -23, seconds: 0.8, synth => new Layers
        {
            { -4, synth.White(0.9).HighPass(2800).ApplyEnvelope((0, -20), (0.05, 0), (0.9, -50)) },
            { 0, Sequence(0.14, hertz => Beep(hertz, 0.1).Drive(5).LowPass(2400), D5, A4, D4) },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("zoom", takes: 1, loudness: -28, seconds: 0.35, synth => new Layers
        {
            { 0, Sweep(synth, 0.16, from: 700, to: 2600) },
            { -5, Tick(synth, 1800) },
            { -4, Tick(synth, 2300), 0.15 },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("thermal", takes: 1, loudness: -27, seconds: 0.35, synth => new Layers
        {
            { 0, Tick(synth, 1900) },
            { -7, Wave.Sine(0.4, from: 5200, to: 7800, time: 0.12).Decay(0.02, 0.35), 0.02 },
            { -5, synth.White(0.25).HighPass(3000).Decay(0.01, 0.2), 0.02 },
        }.Mix().AddEcho(Reverb.Room, -20)),
        Recipe.Once("hit_static", takes: 3, loudness: -22, seconds: 0.35, synth => new Layers
        {
            { 0, synth.White(0.35).BandPass(2200, 0.4).Modulate(synth.RandomCurve(0.35, 90)).Decay(0.001, 0.5) },
            { -2, synth.Clicks(0.35, _ => 600).LowPass(5000) },
            { -3, Wave.Sine(0.3, from: 140, to: 48, time: 0.03).Decay(0.001, 0.25).Drive(5) },
        }.Mix()),
    ];

    static float[] Heartbeat() => new Layers
    {
        { 0, Beep(D5, 0.16) },
        { -4, Beep(D5 / 2, 0.2) },
        { -5, Beep(A4, 0.22), 0.2 },
        { -3, Wave.Sine(0.2, from: 80, to: 50, time: 0.03).Decay(0.003, 0.2) },
    }.Mix();
}
