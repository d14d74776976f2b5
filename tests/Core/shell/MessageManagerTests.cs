namespace Kestrova.Tests;

public class MessageManagerTests
{
    [Fact]
    public void Muted_sounds_are_not_asked_for_and_clips_leave_it_to_the_audio_manager()
    {
        using var game = new Game();
        var heard = new List<string>();
        MessageManagerScript.PlaySoundEventList.Add(_ => heard.Add("sound"));
        MessageManagerScript.PlayMusicClipEventList.Add((clip, volume) => heard.Add($"{clip} {volume}"));

        MyAudioSettings.ToggleSound();
        MessageManagerScript.PlaySoundEvent(new SceneObject("o").Add<SoundSource>());
        MessageManagerScript.PlayMusicClip(MusicTypes.MainMenu);
        Assert.Equal(["MainMenu 0.8"], heard);

        MyAudioSettings.ToggleSound();
        MessageManagerScript.PlaySoundEvent(new SceneObject("o").Add<SoundSource>());
        Assert.Equal(["MainMenu 0.8", "sound"], heard);
    }
}
