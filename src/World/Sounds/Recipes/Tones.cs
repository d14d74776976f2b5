namespace Kestrova.World.Sounds;

/// <summary>What the sounds of menus and cockpit are composed of. They use the notes D F G A C alone, which fit all music.</summary>
static class Tones
{
    // In hertz.
    public const double D4 = 293.66;
    public const double F4 = 349.23;
    public const double G4 = 392;
    public const double A4 = 440;
    public const double C5 = 523.25;
    public const double D5 = 587.33;
    public const double F5 = 698.46;
    public const double G5 = 783.99;
    public const double A5 = 880;
    public const double C6 = 1046.5;
    public const double D6 = 1174.66;
    public const double F6 = 1396.9;
    public const double A6 = 1760;

    public static float[] Tick(Synth synth, double hertz = 2600, double milliseconds = 9) => new Layers
    {
        { 0, synth.White(milliseconds / 1000 * 3).BandPass(hertz, 1.1).Decay(0.0007, milliseconds / 1000) },
        { -3, Wave.Sine(0.03, hertz * 0.32, hertz * 0.16, time: 0.004).Decay(0.0006, 0.016) },
    }.Mix();

    public static float[] Tone(double hertz, double decay, double attack = 0.003) => new Layers
    {
        { 0, Wave.Sine(decay * 0.8 + attack, hertz).Decay(attack, decay) },
        { -17, Wave.Sine(decay * 0.5 + attack, hertz * 2).Decay(attack, decay * 0.5) },
        { -25, Wave.Sine(decay * 0.3 + attack, hertz * 3.01).Decay(attack, decay * 0.25) },
    }.Mix();

    public static float[] Bell(double hertz, double decay) => new Layers
    {
        { 0, Wave.FrequencyModulated(decay * 0.9, hertz, 3.5, 1.1, decay * 0.35).Decay(0.002, decay) },
        { -9, Wave.FrequencyModulated(decay * 0.9, hertz * 1.003, 1, 0.6, decay * 0.5).Decay(0.004, decay * 0.9) },
    }.Mix();

    public static float[] Beep(double hertz, double seconds) => new Layers
    {
        { 0, Wave.Sine(seconds, hertz) },
        { -14, Wave.Sine(seconds, hertz * 2) },
        { -19, Wave.Sine(seconds, hertz * 3) },
    }.Mix().Fade(0.005, 0.012);

    /// <summary>Noise that rises or falls.</summary>
    public static float[] Sweep(Synth synth, double seconds, double from, double to) =>
        synth.White(seconds).BandPass(time => from * Math.Pow(to / from, time / seconds), 1.1)
            .ApplyEnvelope((0, -40), (seconds * 0.45, 0), (seconds, -44));

    /// <summary>Two pieces of metal, one after the other.</summary>
    public static float[] Clack(Synth synth, double first, double second) => new Layers
    {
        { 0, Wave.Struck(0.2, (first, 0, 0.05), (first * 2.31, -3, 0.04), (first * 4.1, -8, 0.025)) },
        { -4, synth.White(0.02).LowPass(5000).Decay(0.0004, 0.012) },
        { -2, Wave.Struck(0.2, (second, 0, 0.07), (second * 2.2, -4, 0.05), (second * 3.9, -9, 0.03)), 0.055 },
    }.Mix().Drive(5);

    public static float[] Ratchet()
    {
        var layers = new Layers();
        for (var i = 0; i < 8; i++)
            layers.Add(-4 + i * 0.5, Wave.Struck(0.05, (1250 + 60 * i, 0, 0.02), (3300, -4, 0.012)), i * 0.032);

        return layers.Mix();
    }

    /// <summary>Notes one after the other, each a little louder.</summary>
    public static float[] Sequence(double step, Func<double, float[]> voice, params ReadOnlySpan<double> notes)
    {
        var layers = new Layers();
        for (var i = 0; i < notes.Length; i++)
            layers.Add(-1.5 + 1.5 * i / notes.Length, voice(notes[i]), i * step);

        return layers.Mix();
    }

    /// <summary>Fills a loop with something that comes again and again.</summary>
    public static float[] Repeat(double seconds, double step, Func<int, float[]> make)
    {
        var wave = Wave.Silence(seconds);
        for (var i = 0; i * step < seconds - 0.01; i++)
        {
            var sound = make(i);
            var start = Wave.Frames(i * step);
            for (var j = 0; j < sound.Length && start + j < wave.Length; j++)
                wave[start + j] += sound[j];
        }

        return wave;
    }
}
