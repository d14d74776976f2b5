namespace Kestrova;

public sealed partial class AudioManagerScript
{
    public static void PlayAudioClip(Sound clip, bool looping = false, float volume = 1) =>
        s_this?.Play(s_this.FreeSource, clip, looping, volume);

    public static void PlayAudioClip(MenuAudioClipTypes clip) => PlayAudioClipByName($"{clip}");
    public static void PlayAudioClipLooping(MenuAudioClipTypes clip) => PlayAudioClipByName($"{clip}", looping: true);

    public static void PlayAudioClipByName(string clipName, bool looping = false) =>
        s_this?.Play(s_this.FreeSource, clipName, looping);

    /// <summary>Nothing in the game uses this. Always takes the first source, and cuts off the sound that plays there.</summary>
    public static void PlayNuberDeathAudioClipByName(string clipName, bool looping = false) =>
        s_this?.Play(s_this.audioSources.FirstOrDefault(), clipName, looping);

    public static bool IsAlreadyPlayingAudioClip(string clipName) => s_this?.FindPlayingSources(clipName).Any() == true;

    public static void StopAudioClip(MenuAudioClipTypes clip) => StopAudioClipByName($"{clip}");

    public static void StopAudioClipByName(string clipName)
    {
        foreach (var source in s_this?.FindPlayingSources(clipName) ?? [])
            source.Stop();
    }

    public static void StopAllSfx()
    {
        foreach (var source in s_this?.audioSources ?? [])
            Clear(source);

        foreach (var channel in s_this?.ambience ?? [])
            channel.Stop();
    }

    /// <summary>Sounds that have begun since the end of the last frame. Beginning one again at the same time would only make it louder.</summary>
    readonly HashSet<Sound> startedSounds = [];

    protected override void OnAfterFrame() => startedSounds.Clear();

    /// <summary>A free source. When all are busy, the last one is cut off.</summary>
    SoundSource? FreeSource => Array.Find(audioSources, source => !source.IsPlaying) ?? audioSources.LastOrDefault();

    IEnumerable<SoundSource> FindPlayingSources(string clipName) =>
        clips.GetValueOrDefault(clipName)?.Sound is { } sound
            ? audioSources.Where(source => source.IsPlaying && source.Clip == sound)
            : [];

    void Play(SoundSource? source, string clipName, bool looping)
    {
        if (!clips.TryGetValue(clipName, out var info))
            Game.Current.Log.Warn($"No sound has the key '{clipName}'.");
        else if (info.Sound is { } sound)
            Play(source, sound, looping, info.volume);
    }

    void Play(SoundSource? source, Sound clip, bool looping, float volume)
    {
        if (source is null || MyAudioSettings.muteSFX)
            return;

        var isFirstInFrame = startedSounds.Add(clip);
        if (!isFirstInFrame && !looping)
            return;

        source.Clip = clip;
        source.Loops = looping;
        source.Volume = volume;
        source.Play();
    }
}
