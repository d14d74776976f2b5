namespace Kestrova.World.Sounds;

/// <summary>The infected.</summary>
static class Voices
{
    public static readonly Recipe[] All =
    [
        Recipe.Once("zombie_groan", takes: 8, loudness: -25, seconds: 2.5, Groan),
        Recipe.Once("zombie_attack", takes: 4, loudness: -23, seconds: 1.6, Attack),
        Recipe.Once("zombie_death", takes: 4, loudness: -24, seconds: 2.5, Death),
    ];

    public static float[] Groan(Synth synth) => Infected(synth, synth.Random.Between(1.3, 2.3), pitchFactor: 1, breath: 0.2, roughness: 0.75,
        share => 1 + 0.28 * Math.Sin(Math.PI * share), pitchDrop: 0.2);

    public static float[] Attack(Synth synth) => Infected(synth, synth.Random.Between(0.7, 1.1), pitchFactor: 1.5, breath: 0.35, roughness: 0.95,
        share => 1 + 0.28 * Math.Sin(Math.PI * share), pitchDrop: 0.2);

    static float[] Death(Synth synth) =>
        Infected(synth, synth.Random.Between(1.3, 2.3), pitchFactor: 1, breath: 0.2, roughness: 0.75, share => 1.5, pitchDrop: 0.85);

    /// <summary>Makes a cry, whose pitch follows <paramref name="melody"/> and falls by <paramref name="pitchDrop"/> over its length.</summary>
    static float[] Infected(Synth synth, double seconds, double pitchFactor, double breath, double roughness,
        Func<double, double> melody, double pitchDrop)
    {
        var random = synth.Random;
        var pitch = random.Between(62, 98) * pitchFactor;
        var from = random.Pick(Vowel.Uh, Vowel.Aw, Vowel.Oo);
        var to = random.Pick(Vowel.Aw, Vowel.Ah, Vowel.Er);
        var wobble = synth.RandomCurve(seconds, 7);
        var voice = new Throat { Breath = breath, Roughness = roughness, Size = 1.12 }.Say(synth, seconds,
            time => pitch * (melody(time / seconds) - pitchDrop * time / seconds)
                * (0.9 + 0.2 * wobble[Math.Min(wobble.Length - 1, Wave.Frames(time))]),
            time => from.Towards(to, 0.5 - 0.5 * Math.Cos(Math.PI * Math.Min(1, 1.3 * time / seconds))));
        var rasp = synth.Pink(seconds).BandPass(1500, 0.8).Modulate(synth.RandomCurve(seconds, 42));
        return new Layers { { 0, voice.Modulate(synth.RandomCurve(seconds, 27), 0.45) }, { -17, rasp } }.Mix().Drive(9)
            .ApplyEnvelope((0, -34), (seconds * 0.14, -3), (seconds * 0.45, 0), (seconds * 0.75, -7), (seconds, -44))
            .LowPass(4200).AddEcho(Reverb.Field, -17);
    }
}
