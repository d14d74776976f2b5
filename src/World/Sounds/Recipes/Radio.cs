using static Kestrova.World.Sounds.Vowel;

namespace Kestrova.World.Sounds;

/// <summary>Voices on the radio: no language, but one hears how things stand.</summary>
static class Radio
{
    /// <summary>Syllables a second, the pitch at the beginning, and how much of it the sentence loses.</summary>
    sealed record Mood(double Pace, double Pitch, double PitchDrop);

    static readonly Mood report = new(Pace: 5.2, Pitch: 118, PitchDrop: 0.14);
    static readonly Mood urgent = new(Pace: 6.6, Pitch: 152, PitchDrop: 0.05);
    static readonly Mood pleased = new(Pace: 5.4, Pitch: 128, PitchDrop: -0.1);
    static readonly Mood grave = new(Pace: 4.1, Pitch: 102, PitchDrop: 0.25);

    // Where a consonant is spoken, and each vowel begins.
    static readonly Vowel lips = new(250, 900, 2200);
    static readonly Vowel teeth = new(250, 1750, 2700);
    static readonly Vowel throat = new(250, 1500, 1900);

    public static readonly Recipe[] All =
    [
        Recipe.Once("radio_report", takes: 8, loudness: -17.5, seconds: 3.2, synth => Speak(synth, 3 * (int)synth.Random.Between(2, 5), report)),
        Recipe.Once("radio_urgent", takes: 8, loudness: -16.5, seconds: 2.3, synth => Speak(synth, 3 * (int)synth.Random.Between(1, 4), urgent)),
        Recipe.Once("radio_pleased", takes: 5, loudness: -17.5, seconds: 2.5, synth => Speak(synth, 3 * (int)synth.Random.Between(2, 4), pleased)),
        Recipe.Once("radio_grave", takes: 4, loudness: -17.5, seconds: 3, synth => Speak(synth, 3 * (int)synth.Random.Between(2, 4), grave)),
        Recipe.Once("radio_short", takes: 8, loudness: -19, seconds: 1.6, synth => Speak(synth, (int)synth.Random.Between(2, 5), pleased)),
    ];

    static float[] Speak(Synth synth, int syllables, Mood mood)
    {
        var voice = Sentence(synth, syllables, mood);
        var narrow = voice.HighPass(380).LowPass(2700).Drive(15);
        var hiss = synth.White(narrow.Length / (double)Wave.SampleRate).BandPass(1800, 0.5);
        var received = new Layers { { 0, narrow }, { -27, hiss } }.Mix()
            .HighPass(330).HighPass(330).LowPass(2900).LowPass(2900).BellFilter(1500, 4);
        return new Layers
        {
            { -9, OpenNoise(synth) },
            { 0, received, 0.1 },
            { -8, CloseNoise(synth), 0.1 + received.Length / (double)Wave.SampleRate },
        }.Mix();
    }

    static float[] Sentence(Synth synth, int syllables, Mood mood)
    {
        var random = synth.Random;
        var layers = new Layers();
        var pitch = mood.Pitch * random.Between(0.95, 1.05);
        var syllablesLeftInWord = 0;
        var start = 0.0;
        for (var i = 0; i < syllables; i++)
        {
            if (syllablesLeftInWord > 0)
                syllablesLeftInWord--;
            else
            {
                syllablesLeftInWord = (int)random.Between(1, 4);
                start += random.Between(0.02, 0.09);
            }

            var seconds = random.Between(0.7, 1.25) / mood.Pace * (i == syllables - 1 ? 1.5 : 1);
            var isStressed = syllablesLeftInWord == 1;
            var syllablePitch = pitch * (1 - mood.PitchDrop * i / syllables) * (isStressed ? 1.14 : 1);
            var vowel = random.Pick(Ah, Eh, Uh, Ee, Aw, Er, Oo);
            var endVowel = random.Pick(Uh, Eh, Er, Ee);
            var consonant = random.Pick(lips, teeth, throat);
            if (random.NextSingle() < 0.55)
                layers.Add(random.Between(-16, -9),
                    synth.White(0.05).BandPass(random.Pick(1700, 2600, 3400), 1.2).Fade(0.01, 0.02), start);

            start += random.Between(0.015, 0.05);
            layers.Add(isStressed ? 0 : -3, Syllable(synth, seconds, syllablePitch, consonant, vowel, endVowel), start);
            start += seconds * 0.93;
        }

        return layers.Mix();
    }

    static float[] Syllable(Synth synth, double seconds, double pitch, Vowel consonant, Vowel vowel, Vowel endVowel)
    {
        const double glide = 0.05;
        Vowel Move(double time) => time < glide
            ? consonant.Towards(vowel, time / glide)
            : vowel.Towards(endVowel, 0.6 * Math.Pow((time - glide) / seconds, 2));
        return new Throat { Breath = 0.03, Roughness = 0.1 }
            .Say(synth, seconds, time => pitch * (1 - 0.1 * time / seconds), Move).Fade(0.012, 0.04);
    }

    /// <summary>The channel's clicks and noise.</summary>
    static float[] OpenNoise(Synth synth) => new Layers
    {
        { -5, synth.White(0.004).LowPass(3000) },
        { 0, synth.White(0.07).BandPass(2100, 0.8).Decay(0.002, 0.13), 0.012 },
        { -9, Wave.Sine(0.05, 1180).Fade(0.004, 0.01), 0.03 },
    }.Mix();

    static float[] CloseNoise(Synth synth) => new Layers
    {
        { 0, synth.White(0.15).BandPass(1700).Decay(0.001, 0.5).Fade(0, 0.012) },
        { -8, synth.White(0.004).LowPass(3000), 0.15 },
    }.Mix();
}
