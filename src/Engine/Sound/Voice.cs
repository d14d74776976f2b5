namespace Engine;

/// One take while it is heard.
sealed class Voice
{
    /// How fast a voice follows where and how loud it should be: a share of the way in each block.
    const float Follows = 0.3f;

    Take take = null!;
    double at;
    float volume, pitch;
    Vector2 aim, gain;
    bool loops, isNew;
    int wait;

    public Sound? Sound { get; private set; }
    public SoundSource Source { get; private set; } = null!;

    /// It is what its source plays now, and follows it. Others ring out as they are.
    public bool IsOwn;

    public bool IsPaused, Ends;

    /// The mixer's group, and the duckings that it sets off.
    public int Group;
    public uint Ducks;

    /// Frames heard so far.
    public long Age { get; private set; }

    public bool IsBusy => Sound != null;
    public bool IsHeard => IsBusy && !Ends && !IsPaused && wait == 0;
    public float Loudness => MathF.Max(aim.X, aim.Y);

    public void Begin(SoundSource source, Sound sound, int takeNumber, float volume, in Ear ear)
    {
        (Source, Sound, take, this.volume) = (source, sound, sound.Takes[takeNumber], volume);
        (IsOwn, IsPaused, Ends, isNew, Age) = (false, false, false, true, 0);
        (pitch, loops) = (source.Pitch, source.Loops);
        at = loops ? source.at * Sound.Rate % take.Frames : 0;
        wait = (int)(ear.Lag(source) * Sound.Rate);
        aim = ear.Hear(source) * volume;
    }

    public void Follow(in Ear ear)
    {
        (aim, pitch) = (ear.Hear(Source) * volume, Source.Pitch);
        Ends = aim == default;   // out of earshot; loops join in again
    }

    void Free() => Sound = null;

    /// Adds its next frames to a block.
    public void AddTo(Span<float> left, Span<float> right, float groupGain)
    {
        var first = Math.Min(wait, left.Length);
        wait -= first;
        if (first == left.Length && !Ends)
            return;
        left = left[first..];
        right = right[first..];

        var wanted = Ends || IsPaused ? default : aim * groupGain;
        if (isNew)   // full at once, or a shot would lose its crack; loops fade in
            gain = loops ? default : wanted;
        isNew = false;
        if (wanted == default && gain == default)
        {
            if (Ends)
                Free();
            return;
        }
        var next = wanted == default ? default : Vector2.Lerp(gain, wanted, Follows);
        Add(left, right, (next - gain) / left.Length);
        gain = next;
        Age += left.Length;
    }

    void Add(Span<float> left, Span<float> right, Vector2 step)
    {
        var samples = take.Samples.Span;
        var (frames, stereo) = (take.Frames, take.Channels == 2);
        var (l, r) = (gain.X / 32768, gain.Y / 32768);
        var (lStep, rStep) = (step.X / 32768, step.Y / 32768);
        for (var i = 0; i < left.Length; i++)
        {
            var here = (int)at;
            var share = (float)(at - here);
            var next = here + 1 < frames ? here + 1 : loops ? 0 : here;
            if (stereo)
            {
                left[i] += l * float.Lerp(samples[2 * here], samples[2 * next], share);
                right[i] += r * float.Lerp(samples[2 * here + 1], samples[2 * next + 1], share);
            }
            else
            {
                var sample = float.Lerp(samples[here], samples[next], share);
                left[i] += l * sample;
                right[i] += r * sample;
            }
            (l, r, at) = (l + lStep, r + rStep, at + pitch);
            if (at < frames)
                continue;
            if (!loops)
            {
                Free();
                return;
            }
            at %= frames;
        }
    }
}
