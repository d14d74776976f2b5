/*
 * Checks where muting takes effect: MessageManagerScript holds back sound events while the sound
 * is off, but still passes on music clips with their default volume of 0.8.
 */
namespace Kestrova.Tests;

public class MessageManagerTests
{
    [Fact]
    public void Muted_sounds_raise_no_event_but_clips_do_since_the_audio_manager_mutes_them()
    {
        using var game = new Game();
        var events = new List<string>();
        MessageManagerScript.PlaySoundEventList.Add(_ => events.Add("sound"));
        MessageManagerScript.PlayMusicClipEventList.Add((clip, volume) => events.Add($"{clip} {volume}"));

        // The setting is a toggle, so this turns the sound off and the second call turns it on
        // again. The list keeps its earlier entry, which is why the last check names both.
        MyAudioSettings.ToggleSound();
        MessageManagerScript.PlaySoundEvent(new SceneObject("o").Add<SoundSource>());
        MessageManagerScript.PlayMusicClip(MusicTypes.MainMenu);
        Assert.Equal(["MainMenu 0.8"], events);

        MyAudioSettings.ToggleSound();
        MessageManagerScript.PlaySoundEvent(new SceneObject("o").Add<SoundSource>());
        Assert.Equal(["MainMenu 0.8", "sound"], events);
    }
}
