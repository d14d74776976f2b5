namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Tells that a source has begun to play. Plays nothing itself, and nothing in the game listens.</summary>
    public static readonly Signal<SoundSource> PlaySoundEventList = new();
    /// <inheritdoc cref="PlaySoundEventList"/>
    public static void PlaySoundEvent(SoundSource sound)
    {
        if (PlaySoundEventList.HasHandlers && !MyAudioSettings.muteSFX)
            PlaySoundEventList.Raise(sound);
    }

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<Sound> PlayAmbientEventList = new();

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<Sound> PlayMusicEventList = new();
    public static void PlayMusicEvent(Sound music)
    {
        if (PlayMusicEventList.HasHandlers && !MyAudioSettings.muteMusic)
            PlayMusicEventList.Raise(music);
    }

    /// <summary>Plays a clip. Nothing raises it: call `AudioManagerScript.PlayAudioClip`.</summary>
    public static readonly Signal<MenuAudioClipTypes, bool, float> PlayAudioClipEventList = new();
    public static void PlayAudioClip(MenuAudioClipTypes clip, bool looping) =>
        PlayAudioClipEventList.Raise(clip, looping, 1);

    /// <summary>Plays an ambient clip. Nothing raises it.</summary>
    public static readonly Signal<MenuAudioClipTypes, int, float> PlayAmbientClipEventList = new();
    public static void PlayAmbientClip(MenuAudioClipTypes clip, int channel) =>
        PlayAmbientClipEventList.Raise(clip, channel, 0.5f);   // nothing reads the volume

    public const float MusicVolume = 0.8f;

    public static readonly Signal<MusicTypes, float> PlayMusicClipEventList = new();
    public static void PlayMusicClip(MusicTypes clip) => PlayMusicClipEventList.Raise(clip, MusicVolume);

    public static readonly Signal StopMusicClipEventList = new();
    public static void StopMusicEvent() => StopMusicClipEventList.Raise();

    /// <summary>Stops a clip. Nothing raises it.</summary>
    public static readonly Signal<MenuAudioClipTypes> StopAudioClipEventList = new();
    public static void StopAudioClip(MenuAudioClipTypes clip) => StopAudioClipEventList.Raise(clip);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<string> StopAudioClipByNameEventList = new();
    public static void StopAudioClipByName(string clipName) => StopAudioClipByNameEventList.Raise(clipName);

    /// <summary>Stops all sound effects. Nothing raises it.</summary>
    public static readonly Signal StopAllSfxEventList = new();
    public static void StopAllSfx() => StopAllSfxEventList.Raise();

    /// <summary>An enemy's anti-aircraft missile has been hit. Nothing listens.</summary>
    public static readonly Signal StopSound = new();
    /// <inheritdoc cref="StopSound"/>
    public static void StopSpecificSound() => StopSound.Raise();

    public static readonly Signal OnPlayOverHeatSound = new();
    public static void OnPlayOverHeatSoundEvent() => OnPlayOverHeatSound.Raise();

    /// <summary>Plays the sound of a weapon that has cooled down or has another round.</summary>
    public static readonly Signal OnPlayReadySound = new();
    public static void OnPlayReadySoundEvent() => OnPlayReadySound.Raise();
}
