namespace Kestrova.Benchmarks.Engine;

/// <summary>The cost of mixing as many voices as the mixer can play at once.</summary>
static class SoundBench
{
    const int Voices = 48;

    /// <summary>Samples in 10 ms, for each of the two speakers.</summary>
    const int SampleCount = Sound.SampleRate / 100;

    public static IEnumerable<Measure> Run()
    {
        using var game = new Game();
        var sampleMixer = new SampleMixer();
        game.Sound.Open(sampleMixer);
        new SceneObject("eye").Add<Camera>();
        for (var i = 0; i < Voices; i++)
            Play(i);

        game.Step();
        var buffer = new float[SampleCount * 2];
        void Mix() => sampleMixer.Mix(buffer);
        yield return new($"{Voices} voices", Timing.MeasureMedian(600, Mix) * 10, "% of core", 3);   // 10 ms of work for 10 ms of sound would be 100 %
        yield return new("allocated while mixing", Timing.MeasureAllocatedBytes(300, Mix), "bytes", 0);
    }

    static void Play(int number)
    {
        var random = new Random(number);
        var samples = new short[Sound.SampleRate];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)random.Next(-3000, 3000);

        var source = new SceneObject("source") { Position = new(number - Voices / 2, 0, 50) }.Add<SoundSource>();
        source.Clip = new($"noise {number}", length: 1) { Takes = [new(Channels: 1, samples)] };
        source.Loops = true;
        source.Pitch = 0.95f + number * 0.002f;
        source.MinDistance = 50;
        source.Play();
    }
}
