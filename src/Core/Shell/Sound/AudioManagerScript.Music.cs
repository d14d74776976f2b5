namespace Kestrova;

public sealed partial class AudioManagerScript
{
    /// <summary>Clips in the order of <see cref="MusicTypes"/>, which begins with None.</summary>
    static readonly string[] musicClips = ["menu", "mission", "hell", "win", "lose", "match"];

    public static void PlayMusic(MusicTypes clipType, float volume = MessageManagerScript.MusicVolume)
    {
        if (s_this is not { } manager || MyAudioSettings.muteMusic)
            return;

        var clip = Resources.Sound("Music/" + musicClips.ElementAtOrDefault((int)clipType - 1));
        if (clip is null)
            return;

        var isMenuMusic = clipType is MusicTypes.MainMenu or MusicTypes.PVP_BG_Music;
        var (source, other) = isMenuMusic ? (manager.musicSource, manager.ingameMusicSource) : (manager.ingameMusicSource, manager.musicSource);
        manager.battleMusic.StartFadeOut();
        var fadeOut = other.StartFadeOut();
        source.Play(clip, volume, after: fadeOut);
    }

    /// <summary>The music of missions, which follows the battle.</summary>
    public static void PlayBattleMusic(float volume = MessageManagerScript.MusicVolume)
    {
        if (s_this is not { } manager || MyAudioSettings.muteMusic)
            return;

        var mild = Resources.Sound("Music/mission");
        var hard = Resources.Sound("Music/hell");
        if (mild is null || hard is null)
            return;

        manager.ingameMusicSource.StartFadeOut();
        var fadeOut = manager.musicSource.StartFadeOut();
        manager.battleMusic.Play(mild, hard, volume, after: fadeOut);
    }

    /// <summary>0 for calm music, 1 for the highest tension.</summary>
    public static void SetBattleTension(float share) => s_this?.battleMusic.Tension = Math.Clamp(share, 0, 1);

    public static void StopMusic()
    {
        s_this?.musicSource.Stop();
        s_this?.ingameMusicSource.Stop();
        s_this?.battleMusic.Stop();
    }

    public static void PlayAmbient(MenuAudioClipTypes clipType, int ambientChannel)
    {
        if (s_this?.clips.GetValueOrDefault($"{clipType}") is { Sound: { } clip } info)
            PlayAmbient(clip, ambientChannel, info.volume);
    }

    public static void PlayAmbient(Sound clip, int ambientChannel, float volume)
    {
        if (!MyAudioSettings.muteSFX)
            s_this?.ambience.ElementAtOrDefault(ambientChannel)?.Play(clip, volume);
    }

    public static void PlayAmbientWithOutFading(MenuAudioClipTypes clipType, int ambientChannel)
    {
        if (s_this?.clips.GetValueOrDefault($"{clipType}") is { Sound: { } clip } info && !MyAudioSettings.muteSFX)
            s_this.ambience.ElementAtOrDefault(ambientChannel)?.PlayAtOnce(clip, info.volume);
    }

    public static void StopAmbientSound(int ambientChannel) =>
        s_this?.ambience.ElementAtOrDefault(ambientChannel)?.Stop();

    /// <summary>Fades all ambience out.</summary>
    public static void FadeAudio(float volumePerSecond)
    {
        foreach (var channel in s_this?.ambience ?? [])
            channel.StartFadeOut(volumePerSecond * Time.SecondsPerFrame);
    }
}
