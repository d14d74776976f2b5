namespace Kestrova;

/// <summary>
/// Gives its object a voice: one of several clips, on a source of its own or through the audio manager. It pauses with
/// the game and falls silent when the mission ends.
/// </summary>
public class GameSoundScript : Component
{
    public SoundSource? _AudioSource;

    /// <summary>Percent of the requests that are heard.</summary>
    public float m_SoundPlayingProbability = 100;
    public bool m_UseAudioManager;
    public bool m_PlayOnAwake;
    public bool m_PlayLooping;
    public bool m_UseVariablePitch;
    public bool m_PlayRandomClip = true;
    public float m_PitchMin = 0.8f;
    public float m_PitchMax = 1.2f;
    public Sound[] m_ClipVariationList = [];

    bool wasPlaying;
    bool canPlay = true;
    Sound? lastClip;

    protected bool CanPlay => canPlay && !MyAudioSettings.muteSFX;

    protected override void OnCreated()
    {
        if (MyAudioSettings.muteSFX && _AudioSource is { PlaysWhenEnabled: true } source)
        {
            source.PlaysWhenEnabled = false;
            source.Stop();
        }
    }

    protected override void OnEnabled()
    {
        if (m_PlayOnAwake)
            PlaySound();

        MessageManagerScript.PauseGameEventList.Add(GamePaused);
        MessageManagerScript.UnPauseGameEventList.Add(GameUnPaused);
        MessageManagerScript.MissionEndEventList.Add(MissionEnded);
    }

    protected override void OnDisabled()
    {
        StopSound();
        CancelCalls();
        MessageManagerScript.PauseGameEventList.Remove(GamePaused);
        MessageManagerScript.UnPauseGameEventList.Remove(GameUnPaused);
        MessageManagerScript.MissionEndEventList.Remove(MissionEnded);
    }

    [Message] public virtual void PlaySound()
    {
        if (!CanPlay || Game.Current.Random.NextSingle() * 100 > m_SoundPlayingProbability)
            return;

        if (!m_UseAudioManager)
            PlayOnSource(GetClip());
        else if (GetClip() is { } clip)
            AudioManagerScript.PlayAudioClip(clip, m_PlayLooping);
    }

    public void PlayDelayed(float delay) => After(delay, PlaySound);

    /// <summary>Plays a sound, unless the last one is still heard.</summary>
    public void PlayGrowlsSound()
    {
        if (m_UseAudioManager || _AudioSource?.IsPlaying != true)
            PlaySound();
    }

    public void StopSound() => _AudioSource?.Stop();

    /// <summary>For developers: logs the clip that was chosen last.</summary>
    public void ClipName() => Game.Current.Log.Error($"Clip Name  ::  {lastClip}");

    /// <summary>Chooses the clip to play next, and remembers it for <see cref="ClipName"/>.</summary>
    protected Sound? GetClip()
    {
        lastClip = m_PlayRandomClip ? PickRandom(m_ClipVariationList) : m_ClipVariationList.FirstOrDefault();
        return lastClip;
    }

    protected static Sound? PickRandom(Sound[] clips) => clips.Length == 0 ? null : clips[Game.Current.Random.Next(clips.Length)];

    /// <summary>Plays the clip; null repeats the source's last one.</summary>
    protected void PlayOnSource(Sound? clip)
    {
        if (_AudioSource is not { } source)
            return;

        source.Clip = clip ?? source.Clip;
        if (m_UseVariablePitch)
            source.Pitch = m_PitchMin + (m_PitchMax - m_PitchMin) * Game.Current.Random.NextSingle();

        source.Play();
    }

    void GamePaused()
    {
        if (_AudioSource is not { IsPlaying: true } source)
            return;

        source.Pause();
        wasPlaying = true;
    }

    protected virtual void GameUnPaused()
    {
        if (!wasPlaying || MyAudioSettings.muteSFX)
            return;

        wasPlaying = false;
        _AudioSource?.Resume();
    }

    protected virtual void MissionEnded(MissionState end)
    {
        if (_AudioSource is null)
            return;

        canPlay = false;
        StopSound();
    }
}
