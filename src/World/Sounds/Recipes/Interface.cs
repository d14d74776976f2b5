using static Kestrova.World.Sounds.Tones;

namespace Kestrova.World.Sounds;

/// <summary>Menus: a calm control room. A layer begins with its level in decibels, and may end with the second at which it starts.</summary>
static class Interface
{
    public static readonly Recipe[] All =
    [
        MenuSound("button", takes: 3, loudness: -32, synth => new Layers
        {
            { -2, Tick(synth, synth.Random.Vary(2600, 4)) },
            { -3, Tone(D5, 0.1), 0.004 },
        }),
        MenuSound("back", takes: 1, loudness: -32, synth => new Layers
        {
            { 0, Tick(synth, 1900) },
            { -5, Sequence(0.045, hertz => Tone(hertz, 0.08), A4, D4), 0.004 },
        }),
        MenuSound("tab", takes: 2, loudness: -33, synth => new Layers
        {
            { -2, Tick(synth, 3100, 6) },
            { -5, Tone(A5, 0.08), 0.003 },
        }),
        MenuSound("toggle_on", takes: 1, loudness: -32, synth => new Layers
        {
            { 0, Tick(synth) },
            { -4, Sequence(0.05, hertz => Tone(hertz, 0.08), G4, C5), 0.01 },
        }),
        MenuSound("toggle_off", takes: 1, loudness: -32, synth => new Layers
        {
            { 0, Tick(synth) },
            { -4, Sequence(0.05, hertz => Tone(hertz, 0.08), C5, G4), 0.01 },
        }),
        MenuSound("disabled", takes: 1, loudness: -30, synth => new Layers
        {
            { 0, Tick(synth, 900, 14) },
            { -4, Wave.Sine(0.09, 220).Decay(0.002, 0.08) },
        }),
        MenuSound("error", takes: 1, loudness: -24, _ =>
            new Layers { { 0, Sequence(0.11, hertz => Beep(hertz, 0.085).Drive(4).LowPass(1700), F4, D4) } }),
        MenuSound("select", takes: 2, loudness: -31, synth => new Layers
        {
            { 0, Tick(synth, 2100, 12) },
            { -3, new Layers { { 0, Tone(D5, 0.16) }, { -3, Tone(A5, 0.14) } }.Mix() },
        }),
        MenuSound("transition", takes: 2, loudness: -29, synth => new Layers
        {
            { 0, Sweep(synth, 0.34, from: 300, to: 1700) },
            { -6, Wave.Sine(0.3, from: 90, to: 60, time: 0.1).Decay(0.05, 0.25), 0.02 },
            { -7, Tick(synth, 1500, 12), 0.26 },
        }),
        MenuSound("popup_open", takes: 1, loudness: -28, synth => new Layers
        {
            { -3, Sweep(synth, 0.22, from: 500, to: 2400) },
            { -2, Sequence(0.055, hertz => Tone(hertz, 0.2), D5, A5), 0.1 },
        }),
        MenuSound("popup_close", takes: 1, loudness: -30, synth => new Layers
        {
            { -3, Sweep(synth, 0.18, from: 2200, to: 450) },
            { -4, Sequence(0.05, hertz => Tone(hertz, 0.14), A4, D4), 0.03 },
        }),
        MenuSound("equip", takes: 2, loudness: -22, synth => new Layers
        {
            { -1, Clack(synth, 340, 520) },
            { 0, Clack(synth, 250, 700), 0.13 },
            { -9, Wave.Sine(0.2, from: 170, to: 80, time: 0.02).Decay(0.001, 0.13), 0.13 },
            { -4, synth.White(0.1).BandPass(600, 0.8).Decay(0.0008, 0.06), 0.13 },
            { -11, Tone(D5, 0.3), 0.2 },
        }),

        // a tick each second while time runs out
        new("Sounds/timer_tick", 1, seed =>
        [
            new Layers { { 0, Tick(new(seed), 1500, 14) }, { -3, Tone(A5, 0.08) } }.Mix().AddEcho(Reverb.Room, -20)
                .Master(-25).PadTo(1),
        ]),
    ];

    static Recipe MenuSound(string name, int takes, double loudness, Func<Synth, Layers> make) =>
        Recipe.Once(name, takes, loudness, seconds: 0.5, synth => make(synth).Mix().AddEcho(Reverb.Room, -20));
}
