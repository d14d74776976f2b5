namespace Engine;

/// Knows what plays, whether or not anybody listens: a game is the same with and without sound.
public sealed class SoundMixer
{
    readonly Game game;
    readonly List<SoundSource> playing = [];
    MixingDesk? desk;

    internal SoundMixer(Game game) => this.game = game;

    public SoundPlan Plan
    {
        get;
        set
        {
            field = value;
            desk?.Take(value);
        }
    } = new();

    /// Makes the game heard, through this desk.
    public void Open(MixingDesk heard)
    {
        heard.Take(Plan);
        desk = heard;
    }

    internal void Play(SoundSource source)
    {
        if (source.Clip is not { } clip)
            return;
        if (source.playing is null)
            playing.Add(source);
        (source.playing, source.at, source.isPaused) = (clip, 0, false);
        desk?.Play(source, clip, Ear.Of(game));
    }

    internal void Pause(SoundSource source, bool paused)
    {
        if (source.playing is null)
            return;
        source.isPaused = paused;
        desk?.Pause(source, paused);
    }

    internal void Stop(SoundSource source)
    {
        if (source.playing is null)
            return;
        End(source);
        playing.Remove(source);
        desk?.Stop(source);
    }

    internal void Hold(bool held) => desk?.Hold(held);

    static void End(SoundSource source) => (source.playing, source.at, source.isPaused) = (null, 0, false);

    /// Sounds go on while game time stands still.
    internal void Update()
    {
        playing.RemoveAll(hasEnded ??= HasEnded);
        desk?.Follow(playing, Ear.Of(game));
    }

    Predicate<SoundSource>? hasEnded;

    bool HasEnded(SoundSource source)
    {
        if (source.isPaused)
            return false;
        source.at += game.clock.RealDelta * source.Speed;
        if (source.at < source.playing!.Length)
            return false;
        if (source.Loops)
            source.at %= source.playing.Length;
        else
            End(source);
        return !source.Loops;
    }

    /// Fades to a named set of group volumes, in real time.
    public void FadeTo(string snapshot, float seconds) => desk?.FadeTo(snapshot, seconds);
}
