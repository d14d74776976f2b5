using static Kestrova.World.Sounds.Filters;

namespace Kestrova.World.Sounds;

/// <summary>The instruments of the music. Notes are MIDI numbers, lengths are seconds, and strengths run from 0 to 1. A layer begins with its level in decibels.</summary>
static class Instruments
{
    /// <summary>Several players of one instrument, a little out of tune with each other. Left and right have players of their own.</summary>
    static Stereo Ensemble(Synth synth, int note, double seconds, int players, double cents,
        Func<float[], float[]> shape, double vibrato = 0)
    {
        var sound = new Stereo(Wave.Frames(seconds));
        var hertz = Chord.Hertz(note);
        var random = synth.Random;
        foreach (var side in sound.Channels)
        {
            for (var player = 0; player < players; player++)
            {
                var pitch = hertz * Math.Pow(2, cents * (2.0 * player / (players - 1) - 1 + random.NextSigned() * 0.2) / 1200);
                var phase = random.NextSingle();
                var vibratoHertz = random.Between(4.6, 5.6);
                var vibratoPhase = random.NextSingle() * 6;
                if (vibrato == 0)
                    side.AddSaw(pitch, phase, 1f / players);
                else
                    side.AddSaw(time =>
                            pitch * (1 + vibrato * Math.Min(1, time / 0.7) * Math.Sin(vibratoHertz * Math.Tau * time + vibratoPhase)),
                        phase, 1f / players);
            }

            shape(side);
        }

        return sound.Narrow();
    }

    static Note CreateStereo(Func<Synth, Stereo> make) => new(synth => make(synth).Channels, IsStereo: true);
    static Note CreateCachedMono(string name, Func<Synth, float[]> make) => new(synth => [make(synth)], Name: name);
    static Note CreateMono(Func<Synth, float[]> make) => new(synth => [make(synth)]);

    /// <summary>Makes a weak stroke softer, by up to <paramref name="range"/> decibels.</summary>
    static float[] ScaleByStrength(this float[] wave, double strength, double range) => wave.ScaleToPeak(range * (strength - 1));

    public static Note Strings(int note, double seconds, double cutoff) =>
        CreateStereo(synth => Ensemble(synth, note, seconds + 1.4, players: 3, cents: 9, wave =>
            wave.LowPass(time => cutoff * (0.75 + 0.35 * Math.Sin(time * 1.1 + note)), 0.8).Fade(0.9, 1.5)));

    public static Note Brass(int note, double seconds, double strength) =>
        CreateStereo(synth => Ensemble(synth, note, seconds + 0.25, players: 3, cents: 6, wave =>
            wave.LowPass(time =>
                    260 + strength * 3000 * (1 - Math.Exp(-time / 0.05)) * (0.62 + 0.38 * Math.Exp(-time / 0.35)), 0.9)
                .BellFilter(900, 3).Fade(0.035, Math.Min(0.28, seconds * 0.5)), vibrato: 0.0035));

    public static Note Choir(int note, double seconds) =>
        CreateStereo(synth => Ensemble(synth, note, seconds + 1.2, players: 3, cents: 11, wave =>
        {
            var first = wave.Copy().BandPass(620, 6);
            var second = wave.Copy().BandPass(1060, 8);
            var third = wave.Copy().BandPass(2650, 9);
            for (var i = 0; i < wave.Length; i++)
                wave[i] = first[i] + second[i] * 0.6f + third[i] * 0.22f + wave[i] * 0.02f;

            return wave.Fade(0.6, 1.2);
        }, vibrato: 0.006));

    /// <summary>Strings with a short, thrown bow.</summary>
    public static Note Spiccato(int note, double strength) => CreateCachedMono($"spiccato {note} {strength}", synth =>
    {
        var strings = Ensemble(synth, note, 0.42, players: 3, cents: 8, wave => wave.LowPass(Fall(900 + 3600 * strength, 700, 0.09)));
        return new Layers { { 0, strings.Left }, { -22, synth.White(0.42).BandPass(2600).Decay(0.002, 0.06) } }.Mix()
            .BellFilter(300, 3).BellFilter(1200, 2, 1).Decay(0.007, 0.42).ScaleByStrength(strength, 6).Fade(0, 0.03);
    });

    /// <summary>Hammered strings; they carry the theme.</summary>
    public static Note Dulcimer(int note, double strength) => CreateCachedMono($"dulcimer {note} {strength}", synth =>
    {
        var hertz = Chord.Hertz(note);
        var seconds = Math.Clamp(3.4 - (note - 60) * 0.05, 1.2, 4);
        var bright = 0.26 + 0.34 * strength;
        return new Layers
        {
            { 0, synth.Pluck(seconds, hertz, seconds, bright) },
            { -1, synth.Pluck(seconds, hertz * 1.0013, seconds * 0.9, bright), 0.001 },
            { -9, synth.Pluck(seconds * 0.7, hertz * 2.001, seconds * 0.6, 0.5) },
            { -17, Wave.Struck(0.1, (430, 0, 0.05), (1180, -4, 0.03)) },
        }.Mix().HighPass(120).Drive(7).Fade(0.001, 0.2).ScaleByStrength(strength, 6);
    });

    public static Note Bass(int note, double seconds, double grit) => CreateCachedMono($"bass {note} {seconds:f2} {grit}", _ =>
    {
        var hertz = Chord.Hertz(note);
        var saws = Wave.Silence(seconds + 0.06).AddSaw(hertz, 0.1, 0.6f).AddSaw(hertz * 1.004, 0.6, 0.5f)
            .LowPass(Fall(250 + 1500 * grit, 170 + 420 * grit, 0.12), 1);
        return new Layers
        {
            { 0, grit > 0 ? saws.Drive(5 + 12 * grit).LowPass(900 + 1800 * grit) : saws },
            { -1, Wave.Sine(seconds + 0.06, hertz) },
        }.Mix().Fade(0.006, seconds > 1 ? Math.Min(1.4, seconds * 0.4) : 0.05);
    });

    /// <summary>One of three large drums, tuned to the key. <paramref name="pitchIndex"/> runs from 0, the lowest, to 2.</summary>
    public static Note Drum(int pitchIndex, double strength) => CreateCachedMono($"drum {pitchIndex} {strength}", synth =>
    {
        var hertz = pitchIndex switch { 0 => 55.0, 1 => 73.4, _ => 110 };
        return new Layers
        {
            { 0, Wave.Sine(1.1, hertz * 1.9, hertz, time: 0.035).Decay(0.001, 0.9) },
            { -7, Wave.Sine(0.6, hertz * 1.5).Decay(0.001, 0.35) },
            { -10, Wave.Sine(0.5, hertz * 2).Decay(0.001, 0.22) },
            {
                -5 + 3 * strength,
                synth.White(0.25).LowPass(Fall(3600 * strength + 600, 260, 0.02)).Decay(0.0007, 0.12)
            },
            { -13, synth.White(0.05).BandPass(1900, 1).Decay(0.0005, 0.03) },
        }.Mix().Drive(2 + 5 * strength).ScaleByStrength(strength, 9);
    });

    /// <summary>A song has kicks of one pitch, as it makes notes of the same name only once.</summary>
    public static Note KickDrum(double hertz) => CreateCachedMono("kick", synth => new Layers
    {
        { 0, Wave.Sine(0.4, from: 210, hertz, time: 0.018).Decay(0.0008, 0.34).Drive(5) },
        { -9, synth.White(0.02).LowPass(5200).Decay(0.0004, 0.012) },
    }.Mix());

    public static Note Snare(double strength) => CreateCachedMono($"snare {strength}", synth => new Layers
    {
        { -2, Wave.Sine(0.18, from: 260, to: 196, time: 0.01).Decay(0.0006, 0.12) },
        { -7, Wave.Sine(0.14, 331).Decay(0.0006, 0.08) },
        { 0, synth.White(0.3).BandPass(3100, 0.45).Decay(0.0008, 0.1 + 0.11 * strength) },
        { -4, synth.White(0.03).HighPass(2500).Decay(0.0003, 0.015) },
    }.Mix().Drive(5).ScaleByStrength(strength, 12));

    /// <summary>A small cymbal, closed or half open.</summary>
    public static Note Hat(double decay, double strength) => CreateCachedMono($"hat {decay} {strength}", synth =>
    {
        var metal = Wave.Silence(decay * 1.1);
        foreach (var hertz in new[] { 2050, 3070, 3690, 4490, 5430, 6170 })
            metal.AddSaw(_ => hertz, 0, 0.16f, square: true);

        return new Layers { { 0, metal.HighPass(6000) }, { -4, synth.White(decay * 1.1).HighPass(5500) } }.Mix()
            .HighPass(5000).LowPass(11500).Decay(0.0008, decay).ScaleByStrength(strength, 14);
    });

    public static Note Shaker(double strength) => CreateCachedMono($"shaker {strength}", synth =>
        synth.White(0.09).BandPass(6200, 0.8).Decay(0.018, 0.07).ScaleByStrength(strength, 14));

    public static Note Cymbal(double swell, double tail) => CreateMono(synth => new Layers
    {
        { 0, synth.White(swell + tail).HighPass(3200).LowPass(12000) },
        { -5, synth.White(swell + tail).BandPass(5200, 2) },
    }.Mix().ApplyEnvelope((0, -42), (Math.Max(0.003, swell), 0), (swell + tail * 0.3, -17), (swell + tail, -60)));

    /// <summary>Noise that rises towards the next part.</summary>
    public static Note Rise(double seconds) => CreateMono(synth =>
        synth.White(seconds).BandPass(time => 300 * Math.Pow(14, time / seconds), 1.6)
            .ApplyEnvelope((0, -40), (seconds * 0.97, 0), (seconds, -30)));

    /// <summary>A gong and all drums at once.</summary>
    public static readonly Note Gong = CreateMono(synth => new Layers
    {
        { 0, Wave.Sine(2.4, from: 110, to: 36.7, time: 0.05).Decay(0.001, 2.2).Drive(6) },
        { -3, synth.White(1.6).LowPass(Fall(3800, 180, 0.06)).Decay(0.001, 0.9).Drive(8) },
        { -9, Wave.Struck(2, (147, 0, 1.4), (221, -3, 1.1), (349, -5, 0.9), (440, -8, 0.6)) },
    }.Mix());

    /// <summary>A short note that sounds brighter with <paramref name="open"/>, which rises from 0 to 3 through a piece.</summary>
    public static Note Synthesiser(int note, int open) => CreateCachedMono($"synthesiser {note} {open}", synth =>
        Ensemble(synth, note, 0.3, players: 2, cents: 7, wave => wave.LowPass(Fall(1900 + 1100 * open, 480, 0.06), 1.6)
            .Decay(0.002, 0.3)).Left);

    /// <summary>A far signal.</summary>
    public static readonly Note Ping = CreateCachedMono("ping", _ => new Layers
    {
        { 0, Wave.Sine(1.6, 1174.66).Decay(0.004, 1.3) },
        { -18, Wave.Sine(0.8, 2349).Decay(0.004, 0.5) },
    }.Mix());
}
