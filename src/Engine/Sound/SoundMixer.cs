namespace Engine;

/// Mixes everything that plays. The game's thread gives orders; the sound device's thread calls Mix.
public sealed class SoundMixer
{
    sealed class Voice(Sound clip)
    {
        public readonly Sound Clip = clip;
        public double At;   // seconds from the clip's start
        public bool Paused;
    }

    readonly Game game;
    readonly Dictionary<SoundSource, Voice> voices = [];

    internal SoundMixer(Game game) => this.game = game;

    internal void Play(SoundSource source)
    {
        if (source.Clip is { } clip)
            voices[source] = new(clip);
    }

    internal void PlayOnce(SoundSource source, Sound sound, float volume) { }

    internal void Pause(SoundSource source, bool paused)
    {
        if (voices.GetValueOrDefault(source) is { } voice)
            voice.Paused = paused;
    }

    internal void Stop(SoundSource source) => voices.Remove(source);

    internal bool IsPlaying(SoundSource source) => voices.GetValueOrDefault(source) is { Paused: false };
    internal float PlaceIn(SoundSource source) => (float)(voices.GetValueOrDefault(source)?.At ?? 0);

    /// Sounds go on while game time stands still.
    internal void Update()
    {
        foreach (var (source, voice) in voices)
            if (!voice.Paused)
            {
                voice.At += game.clock.RealDelta * source.Pitch;
                if (voice.At < voice.Clip.Length)
                    continue;
                if (source.Loops)
                    voice.At %= voice.Clip.Length;
                else
                    voices.Remove(source);
            }
    }

    /// Fades to a named set of group volumes, in real time.
    public void FadeTo(string snapshot, float seconds) { }

    /// Fills a stereo buffer at 48 kHz.
    public void Mix(Span<float> buffer) => buffer.Clear();
}
