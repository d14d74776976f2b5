namespace Engine;

/// <summary>Plays a sound at its object's place, or everywhere alike.</summary>
public sealed class SoundSource : Component
{
    public Sound? Clip;

    /// <summary>May be above 1.</summary>
    public float Volume = 1;

    /// <summary>May be above 1.</summary>
    public float Pitch = 1;
    public bool Loops;
    public bool Is2D;
    public bool PlaysWhenEnabled;
    public bool IsMuted;
    public string Group = "Effects";

    /// <summary>What has begun is heard to its end, whatever becomes of its source: a shot isn't cut off by the next one.</summary>
    public bool PlaysToEnd;

    /// <summary>Metres within which the sound is full. Zooming in brings sounds nearer, as it does the picture.</summary>
    public float MinDistance = 10;

    /// <summary>Metres at which the sound is gone.</summary>
    public float MaxDistance = 600;

    /// <summary>How much of its way through the air is heard as delay: 0 is at once, 1 as late as in the open.</summary>
    public float DelayShare;

    /// <summary>What plays, and seconds from its start.</summary>
    internal Sound? currentSound;
    internal double playTime;
    internal bool isPaused;

    /// <summary>Nothing plays backwards.</summary>
    internal float Speed => Math.Clamp(Pitch, 0, 16);

    public bool IsPlaying => currentSound != null && !isPaused;

    /// <summary>Seconds from the clip's start.</summary>
    public float PlayTime => (float)playTime;

    public void Play() => Owner.game.Sound.Play(this);
    public void Pause() => Owner.game.Sound.Pause(this, true);
    public void Resume() => Owner.game.Sound.Pause(this, false);
    public void Stop() => Owner.game.Sound.Stop(this);

    protected internal override void OnEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected internal override void OnDisabled() => Stop();
}
