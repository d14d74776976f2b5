namespace Kestrova.World.Sounds;

/// <summary>How a sound is made. Its length is known beforehand, and no take is longer.</summary>
sealed class Recipe
{
    /// <summary>First takes have seeds below this prime.</summary>
    const uint SeedCount = 1_000_003;

    /// <summary>From the seed of one take to that of the next: a prime, so that two sounds hardly ever share seeds.</summary>
    const uint TakeSpacing = 7919;

    readonly Func<uint, float[][]> make;

    public readonly Sound Sound;
    public readonly int Takes;

    /// <summary>The sound can be repeated without a seam.</summary>
    public bool IsLoop { get; init; }

    /// <summary><paramref name="make"/> gets a seed for each take, and returns one channel, or left and right.</summary>
    public Recipe(string path, double seconds, Func<uint, float[][]> make, int takes = 1, Recipe? afar = null)
    {
        Sound = new(path, (float)seconds) { FromAfar = afar?.Sound };
        Takes = takes;
        this.make = make;
    }

    /// <summary>Bytes that one take needs on the disk, at most.</summary>
    public long MaxBytes => (long)(Sound.Length * Sound.SampleRate) * 2 * sizeof(short);

    /// <summary>A sound that is heard once. Its loudness is that of its loudest 400 ms, in LUFS.</summary>
    public static Recipe Once(string name, int takes, double loudness, double seconds, Func<Synth, float[]> make,
        Recipe? afar = null) =>
        new("Sounds/" + name, seconds, seed => [make(new(seed)).Master(loudness).Cut(seconds)], takes, afar);

    /// <summary>A sound that goes on. <paramref name="make"/> gets the seconds that it has to fill.</summary>
    public static Recipe Loop(string name, double loudness, double seconds, Func<Synth, double, float[]> make) =>
        new("Sounds/" + name, seconds, seed => new[] { Synth.Loop(seed, seconds, make) }.MasterByAverage(loudness))
        {
            IsLoop = true,
        };

    public float[][] Make(int take)
    {
        var name = Sound.Path[(Sound.Path.LastIndexOf('/') + 1)..];
        return make(SoundRandom.GetSeed(name) % SeedCount + (uint)take * TakeSpacing);
    }
}
