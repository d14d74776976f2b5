namespace Engine;

/// Plays a sound at its object's place, or everywhere alike.
public sealed class SoundSource : Component
{
    public Sound? Clip;

    /// May be above 1.
    public float Volume = 1, Pitch = 1;
    public bool Loops, IsFlat, PlaysWhenEnabled, Muted;
    public string Group = "Effects";

    /// Metres at which it is still full, and at which it is gone.
    public float Near = 10, Far = 600;

    public bool IsPlaying => Owner.game.Sound.IsPlaying(this);

    /// Seconds from the clip's start.
    public float At => Owner.game.Sound.PlaceIn(this);

    public void Play() => Owner.game.Sound.Play(this);
    public void Pause() => Owner.game.Sound.Pause(this, true);
    public void Resume() => Owner.game.Sound.Pause(this, false);
    public void Stop() => Owner.game.Sound.Stop(this);

    /// Plays a sound once, without disturbing the source's own clip.
    public void PlayOnce(Sound sound, float volume = 1) => Owner.game.Sound.PlayOnce(this, sound, volume);

    protected internal override void OnEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected internal override void OnDisabled() => Stop();
}
