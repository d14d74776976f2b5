namespace Engine;

/// <summary>Knows what plays, whether or not anybody listens: a game is the same with and without sound.</summary>
public sealed class SoundMixer
{
    readonly Game game;
    readonly List<SoundSource> playing = [];
    MixingDesk? desk;

    internal SoundMixer(Game game) => this.game = game;

    public MixerSettings Settings
    {
        get;
        set
        {
            field = value;
            desk?.Apply(value);
        }
    } = new();

    /// <summary>Makes the game heard, through this desk.</summary>
    public void Open(MixingDesk newDesk)
    {
        newDesk.Apply(Settings);
        desk = newDesk;
    }

    internal void Play(SoundSource source)
    {
        if (source.Clip is not { } clip)
            return;

        if (source.playing is null)
            playing.Add(source);

        source.playing = clip;
        source.playTime = 0;
        source.isPaused = false;
        desk?.Play(source, clip, Listener.FromGame(game));
    }

    internal void Pause(SoundSource source, bool isPaused)
    {
        if (source.playing is null)
            return;

        source.isPaused = isPaused;
        desk?.Pause(source, isPaused);
    }

    internal void Stop(SoundSource source)
    {
        if (source.playing is null)
            return;

        End(source);
        playing.Remove(source);
        desk?.Stop(source);
    }

    internal void SetPaused(bool isPaused) => desk?.SetPaused(isPaused);

    static void End(SoundSource source)
    {
        source.playing = null;
        source.playTime = 0;
        source.isPaused = false;
    }

    /// <summary>Sounds go on while game time stands still.</summary>
    internal void Update()
    {
        foreach (var source in playing)
            Advance(source);

        playing.RemoveAll(static source => source.playing is null);
        desk?.Follow(playing, Listener.FromGame(game));
    }

    void Advance(SoundSource source)
    {
        if (source.isPaused)
            return;

        source.playTime += game.clock.RealDelta * source.Speed;
        if (source.playTime < source.playing!.Length)
            return;

        if (source.Loops)
            source.playTime %= source.playing.Length;
        else
            End(source);
    }

    /// <summary>Fades to a named set of group volumes, in real time.</summary>
    public void FadeTo(string snapshot, float seconds) => desk?.FadeTo(snapshot, seconds);
}
