/*
 * Checks what would reach the loudspeakers: a SampleMixer takes the place of the sound device and
 * the tests measure its output. Listen steps the game and mixes one frame of sound for each step,
 * so both clocks advance together, and Peak reduces the result to one level per channel. The
 * source and the tones are shared by the tests of this class, but xUnit makes a new instance, and
 * so a new Game, for each test.
 */
namespace Engine.Tests;

public sealed class SoundTests : IDisposable
{
    const float DefaultLevel = 0.25f;

    /// <summary>
    /// Field initialisers run from top to bottom, so the game exists before the source's
    /// SceneObject is created. Keep it first.
    /// </summary>
    readonly Game game = new();
    readonly SampleMixer sampleMixer = new();
    readonly Sound tone = Make("tone", 1, 440);
    readonly Sound hum = Make("hum", 1, 100);
    readonly SoundSource source = new SceneObject("source").Add<SoundSource>();

    public SoundTests()
    {
        game.Sound.Open(sampleMixer);
        source.Clip = tone;
        source.Is2D = true;
    }

    public void Dispose() => game.Dispose();

    /// <summary>Makes a tone of whole waves, so that it can loop without a click.</summary>
    static Sound Make(string path, float length, float hertz, float level = DefaultLevel)
    {
        // The waves are whole only if length times hertz is a whole number, as with 1 s at 440 Hz.
        var samples = new short[(int)(length * Sound.SampleRate)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(level * 32767 * MathF.Sin(i * hertz * MathF.Tau / Sound.SampleRate));

        return new(path, length) { Takes = [new(1, samples)] };
    }

    /// <summary>Runs the game, and returns what the sound device gets meanwhile.</summary>
    Vector2[] Listen(float seconds)
    {
        var samples = new List<Vector2>();
        // Holds left and right by turns, hence two floats for each moment.
        var frame = new float[2 * (int)(Sound.SampleRate * Time.SecondsPerFrame)];
        var end = game.FrameCount + MathF.Round(seconds / Time.SecondsPerFrame);
        while (game.FrameCount < end)
        {
            game.Step();
            // The step comes first, so that orders given to a source reach the mixer before this
            // frame is mixed.
            sampleMixer.Mix(frame);
            for (var i = 0; i < frame.Length; i += 2)
                samples.Add(new(frame[i], frame[i + 1]));
        }

        return [.. samples];
    }

    /// <summary>
    /// Takes the largest swing of each channel by itself, and gives zero for no samples.
    /// </summary>
    static Vector2 Peak(IEnumerable<Vector2> samples) =>
        samples.Aggregate(Vector2.Zero, (peak, sample) => Vector2.Max(peak, Vector2.Abs(sample)));

    /// <summary>
    /// Volume 2 gives 2 * 0.25 = 0.5. Volume 20 would give 5, far beyond full scale, and must be
    /// held at 0.891.
    /// </summary>
    [Theory]
    [InlineData(1, 0.25f), InlineData(2, 0.5f), InlineData(0, 0), InlineData(20, 0.891f)]
    public void A_source_is_as_loud_as_it_should_be_and_never_too_loud(float volume, float peak)
    {
        source.Volume = volume;
        source.Play();
        Assert.Equal(peak, Peak(Listen(0.5f)).X, 0.01f);
    }

    [Fact]
    public void Nothing_clicks_when_a_sound_stops_pauses_goes_on_loops_or_makes_room()
    {
        // A low tone changes little from one sample to the next, so a click stands out.
        source.Clip = hum;
        source.Loops = true;
        source.Play();
        var samples = new List<Vector2>();
        Action[] orders =
            [() => { }, source.Pause, source.Resume, source.Play, () => source.Volume = 0.1f, source.Stop];
        foreach (var order in orders)
        {
            order();
            // Longer than the clip's 1 s, so the seam of the loop is passed too.
            samples.AddRange(Listen(1.3f));
        }

        var steepest = samples.Zip(samples.Skip(1), (a, b) => MathF.Abs(a.X - b.X)).Max();
        // A sine changes by at most level * 2π * hertz / rate per sample, and half as much again
        // is allowed for fades. A cut at the crest would jump by the whole 0.25. The lower bound
        // proves that something was heard at all.
        Assert.InRange(steepest, 0.001f, 1.5f * DefaultLevel * 100 * MathF.Tau / Sound.SampleRate);
        Assert.Equal(default, samples[^1]);
    }

    [Fact]
    public void Loops_that_began_together_are_in_step_however_late_one_is_heard()
    {
        var other = new SceneObject("other").Add<SoundSource>();
        foreach (var (loop, volume) in new[] { (source, 1f), (other, 0f) })
        {
            loop.Clip = tone;
            loop.Is2D = true;
            loop.Loops = true;
            loop.Volume = volume;
            loop.Play();
        }

        sampleMixer.Mix(new float[2 * 1000]);   // the device takes sound before the game's next frame
        Listen(1);
        // The silent loop must have kept its place. In step, the two add up to 2 * 0.25 = 0.5,
        // while half a wave apart they would cancel out.
        other.Volume = 1;
        // Lets the change of volume settle before the peak is measured.
        Listen(0.5f);
        Assert.Equal(2 * DefaultLevel, Peak(Listen(0.5f)).X, 0.01f);
    }

    [Fact]
    public void A_sound_with_senseless_values_silences_no_other()
    {
        new SceneObject("eye").Add<Camera>();
        (float, float, float)[] senseless =
        [
            (float.NaN, 1, 1), (0, float.NaN, 1), (0, float.PositiveInfinity, 1),
            (0, 1, float.NaN), (0, 1, -3), (0, 1, 1e30f),
        ];
        // Each round has one senseless value among place, volume and pitch. The sound is heard for
        // a moment and then removed, so only lasting harm to the mix could reach the check at the
        // end.
        foreach (var (x, volume, pitch) in senseless)
        {
            var other = new SceneObject("other") { Position = new(x, 0, 5) }.Add<SoundSource>();
            other.Clip = hum;
            other.Loops = true;
            other.Volume = volume;
            other.Pitch = pitch;
            other.Play();
            Listen(0.1f);
            other.Destroy();
            Listen(0.1f);
        }

        source.Play();
        Assert.Equal(DefaultLevel, Peak(Listen(0.5f)).X, 0.01f);
    }

    [Theory]
    [InlineData(0, 1, 1)]        // in the middle of the picture, which the zoom brings near
    [InlineData(40, 1.2, 0.7)]   // on the left of the picture
    [InlineData(400, 0.2, 0.1)]
    [InlineData(2000, 0, 0)]
    public void The_world_is_heard_as_the_picture_shows_it(float aside, float left, float right)
    {
        // At 900 of at most 1000 m the source would be faint, yet in the middle of this narrow
        // view it must have its full level.
        new SceneObject("eye").Add<Camera>().FieldOfView = 5;
        source.Is2D = false;
        source.MinDistance = 80;
        source.MaxDistance = 1000;
        source.Owner.Position = new(aside, 0, 900);
        source.Play();
        // Dividing by the tone's own level makes 1 stand for a sound that is neither weakened nor
        // raised.
        var peak = Peak(Listen(0.5f)) / DefaultLevel;
        Assert.Equal(left, peak.X, 0.1f);
        Assert.Equal(right, peak.Y, 0.1f);
    }

    [Fact]
    public void Music_makes_room_for_the_radio_and_comes_back_and_a_pause_turns_it_down_while_time_stands_still()
    {
        // The values are decibels: -6 dB is a factor of about 0.5 and -20 dB one of 0.1, which are
        // the levels expected below.
        game.Sound.Settings = new()
        {
            Snapshots = { ["Paused"] = new() { ["Music"] = -20 } },
            Ducking = [new() { While = ["Radio"], Lowers = { ["Music"] = -6 } }],
        };
        source.Group = "Music";
        source.Loops = true;
        source.Play();
        var radio = new SceneObject("radio").Add<SoundSource>();
        // At 0 hertz each sample is zero, so the radio counts as playing but adds nothing to the
        // measured level.
        radio.Clip = Make("silence", 1, 0);
        radio.Is2D = true;
        radio.Group = "Radio";

        // Measuring takes 0.1 s of game frames itself.
        float Level() => Peak(Listen(0.1f)).X / DefaultLevel;
        Assert.Equal(1, Level(), 0.05f);
        radio.Play();
        // Long enough for the music to sink, yet within the 1 s for which the radio plays.
        Listen(0.5f);
        Assert.Equal(0.5f, Level(), 0.05f);
        Listen(3);
        Assert.Equal(1, Level(), 0.05f);
        Time.Scale = 0;
        // Game time stands still here, so the fade has to run on real time, and the music must go
        // on sounding to be measured.
        game.Sound.FadeTo("Paused", 0.1f);
        Listen(0.2f);
        Assert.Equal(0.1f, Level(), 0.02f);
    }

    [Fact]
    public void A_crowd_of_sounds_stays_within_its_voices_and_allocates_nothing()
    {
        source.PlaysToEnd = true;
        // Made once and reused, as a new array each round would count as an allocation. For the
        // same reason Shoot does not use Listen, which builds lists.
        var frame = new float[3200];
        void Shoot()
        {
            source.Play();
            game.Step();
            sampleMixer.Mix(frame);
        }
        // The first hundred rounds let the code be compiled and the buffers grow, so that only the
        // steady state is measured.
        for (var i = 0; i < 100; i++)
            Shoot();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Shoot();

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.InRange(Peak(Listen(0.1f)).X, DefaultLevel, 6.5f * DefaultLevel);   // six voices of one sound, and the ends of others
    }

    [Fact]
    public void Engines_that_find_no_room_leave_the_others_alone()
    {
        // All samples are equal, so the sum of the loops stays constant unless a voice starts,
        // ends or changes hands.
        var engine = new Sound("engine", 1) { Takes = [new(1, Enumerable.Repeat((short)1000, Sound.SampleRate).ToArray())] };
        for (var i = 0; i < 10; i++)
        {
            var car = new SceneObject("car").Add<SoundSource>();
            car.Clip = engine;
            car.Loops = true;
            car.Is2D = true;
            car.Play();
        }

        // Skips the beginning, where the voices still fade in.
        Listen(0.5f);
        var samples = Listen(1);
        // Ten cars want more than the six voices that one sound gets. Equal extremes show that
        // those left out took no voice from the others.
        Assert.Equal(samples.Min(sample => sample.X), samples.Max(sample => sample.X), 0.0001f);
    }

    [Fact]
    public void Takes_never_come_twice_running_and_what_is_not_ready_is_silent()
    {
        var unready = new Sound("unready", 1);
        source.Clip = unready;
        source.Play();
        Assert.Equal(default, Peak(Listen(0.1f)));
        // A sound without takes still counts as playing, though it gives only silence.
        Assert.True(source.IsPlaying);

        // three takes, each with a constant level, which tells them apart
        short[] levelsOfTakes = [4000, 8000, 12000];
        unready.Takes = [.. levelsOfTakes.Select(level => new SampleData(1, Enumerable.Repeat(level, 4800).ToArray()))];
        var levels = new List<int>();
        for (var i = 0; i < 40; i++)
        {
            source.Play();
            // Reads one sample near the end, when any fade from the take before is over. The
            // levels 4000, 8000 and 12000 become 1, 2 and 3.
            levels.Add((int)MathF.Round(Listen(0.1f)[^1200].X * 32768 / 4000));
        }

        Assert.Equal([1, 2, 3], levels.Distinct().Order());
        Assert.DoesNotContain(true, levels.Zip(levels.Skip(1), (a, b) => a == b));
    }

    [Fact]
    public void What_is_damaged_on_disk_is_not_heard()
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory("sound").FullName, "tone.wav");
        SoundFile.Write(file, [[0, 0.5f, -1], [1, 0, 0]]);
        // The channels are interleaved, left first. 0.5 * 32767 = 16383.5 is rounded to 16384.
        Assert.Equal([0, 32767, 16384, 0, -32767, 0], SoundFile.Read(file)!.Samples.ToArray());

        var whole = File.ReadAllBytes(file);
        // Each position is tried twice, once with a flipped bit and once as the place where the
        // file ends, from an empty file up to one byte short. Read must return null each time.
        for (var index = 0; index < whole.Length; index++)
        {
            var damaged = whole.ToArray();
            damaged[index] ^= 1;
            File.WriteAllBytes(file, damaged);
            Assert.Null(SoundFile.Read(file));
            File.WriteAllBytes(file, whole[..index]);
            Assert.Null(SoundFile.Read(file));
        }

        Directory.Delete(Path.GetDirectoryName(file)!, true);
    }
}
