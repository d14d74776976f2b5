namespace Engine;

/// Mixes everything that plays. The game's thread gives orders; the sound device's thread calls Mix.
public sealed class SoundMixer
{
    internal SoundMixer(Game game) { }

    internal void Play(SoundSource source) { }
    internal void PlayOnce(SoundSource source, Sound sound, float volume) { }
    internal void Pause(SoundSource source, bool paused) { }
    internal void Stop(SoundSource source) { }
    internal bool IsPlaying(SoundSource source) => false;
    internal float PlaceIn(SoundSource source) => 0;
    internal void Update() { }

    /// Fades to a named set of group volumes, in real time.
    public void FadeTo(string snapshot, float seconds) { }

    /// Fills a stereo buffer at 48 kHz.
    public void Mix(Span<float> buffer) => buffer.Clear();
}
