namespace Engine;

/// <summary>Knows what plays, whether or not anybody listens: a game is the same with and without sound.</summary>
public sealed class SoundMixer
{
    readonly Game game;
    readonly List<SoundSource> playing = [];
    SampleMixer? sampleMixer;

    internal SoundMixer(Game game) => this.game = game;

    public MixerSettings Settings
    {
        get;
        set
        {
            field = value;
            sampleMixer?.Apply(value);
        }
    } = new();

    /// <summary>Makes the game heard, through this sample mixer.</summary>
    public void Open(SampleMixer newSampleMixer)
    {
        newSampleMixer.Apply(Settings);
        sampleMixer = newSampleMixer;
    }

    internal void Play(SoundSource source)
    {
        if (source.Clip is not { } clip)
            return;

        if (source.currentSound is null)
            playing.Add(source);

        source.currentSound = clip;
        source.playTime = 0;
        source.isPaused = false;
        sampleMixer?.Play(source, clip, Listener.FromGame(game));
    }

    internal void Pause(SoundSource source, bool isPaused)
    {
        if (source.currentSound is null)
            return;

        source.isPaused = isPaused;
        sampleMixer?.Pause(source, isPaused);
    }

    internal void Stop(SoundSource source)
    {
        if (source.currentSound is null)
            return;

        End(source);
        playing.Remove(source);
        sampleMixer?.Stop(source);
    }

    /// <summary>Silences everything while the program rests, as when its window is minimised. A pause of the mission is something else.</summary>
    internal void SetProgramPaused(bool isPaused) => sampleMixer?.SetPaused(isPaused);

    static void End(SoundSource source)
    {
        source.currentSound = null;
        source.playTime = 0;
        source.isPaused = false;
    }

    /// <summary>Sounds go on while game time stands still.</summary>
    internal void Update()
    {
        foreach (var source in playing)
            Advance(source);

        playing.RemoveAll(static source => source.currentSound is null);
        sampleMixer?.Follow(playing, Listener.FromGame(game));
    }

    void Advance(SoundSource source)
    {
        if (source.isPaused)
            return;

        source.playTime += game.clock.RealDelta * source.Speed;
        if (source.playTime < source.currentSound!.Length)
            return;

        if (source.Loops)
            source.playTime %= source.currentSound.Length;
        else
            End(source);
    }

    /// <summary>Fades to a named set of group volumes, in real time.</summary>
    public void FadeTo(string snapshot, float seconds) => sampleMixer?.FadeTo(snapshot, seconds);
}
