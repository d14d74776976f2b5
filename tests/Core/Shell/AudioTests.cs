/*
 * Drives AudioManagerScript inside a game whose time the tests advance themselves, and checks what
 * can be heard. The constructor creates the music and effects and then starts the audio manager.
 * Most tests ask for sounds, let time pass with Run or Step, and compare PlayingSounds, a text
 * made from the sources in the scene. The pause and restart test mixes real samples instead, and
 * the last one compares the keys in the code with those in the data.
 */
using System.Reflection;

namespace Kestrova.Tests;

public sealed class AudioTests : IDisposable
{
    readonly Game game = new();

    public AudioTests()
    {
        // Creating a sound is enough for the manager to find it by its path, so the objects
        // themselves are dropped. The second argument is the length in seconds, which the pause
        // test relies on: a button lasts 1.
        foreach (var music in new[] { "menu", "mission", "hell" })
            _ = new Sound("Music/" + music, 60);

        foreach (var effect in new[] { "button", "siren" })
            _ = new Sound("Sounds/" + effect, 1);

        AudioManagerScript.Init();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Sources at volume 0 are left out, so music that has faded out does not count even if its
    /// source still plays. Volumes are rounded to one decimal, and a source that has almost faded
    /// out can still be listed as 0.0.
    /// </summary>
    string PlayingSounds => string.Join(", ", Scene.GetAll<SoundSource>()
        .Where(source => source is { IsPlaying: true, Volume: > 0 })
        .Select(source => $"{Path.GetFileName(source.Clip!.Path)} {source.Volume:0.0}"));

    [Theory]
    [InlineData("MainMenu", "menu 0.8")]
    [InlineData("MainMenu MainMenu", "menu 0.8")]
    [InlineData("MainMenu InGame_Imminent", "mission 0.8")]
    [InlineData("InGame_Imminent InGame_LivingHell", "hell 0.8")]
    [InlineData("MainMenu InGame_Imminent MainMenu", "menu 0.8")]
    [InlineData("InGame_Imminent InGame_LivingHell MainMenu InGame_Imminent", "mission 0.8")]
    public void The_music_asked_for_last_is_the_only_one_heard(string wishes, string expected)
    {
        // The pauses put the next wish in the same frame, in the middle of a fade and after it,
        // since each of these can leave a different set of sources behind.
        foreach (var pause in new[] { 0, 0.5f, 2, 5 })
        {
            // Ends the music of the previous round, so that each pause length starts from silence.
            AudioManagerScript.StopMusic();
            foreach (var wish in wishes.Split(' '))
            {
                AudioManagerScript.PlayMusic(Enum.Parse<MusicTypes>(wish));
                game.Run(pause);
            }

            // Gives the last change time to finish; before that, two tracks may be heard at once.
            game.Run(5);
            Assert.Equal(expected, PlayingSounds);
        }
    }

    [Fact]
    public void The_music_of_a_battle_grows_with_it_and_calms_down_again()
    {
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        game.Run(3);
        AudioManagerScript.PlayBattleMusic();
        game.Run(5);
        Assert.Equal("mission 0.8", PlayingSounds);
        AudioManagerScript.SetBattleTension(1);
        game.Run(3);
        // At full tension the second track is laid over the first, which gets quieter but does not
        // stop.
        Assert.Matches("mission 0.[1-5], hell 0.[6-8]", PlayingSounds);
        // Both tracks must be at the same play time, otherwise the beat would shift as one gives
        // way to the other.
        Assert.Single(Scene.GetAll<SoundSource>().Where(source => source is { IsPlaying: true, Volume: > 0 }).Select(source => source.PlayTime).Distinct());
        AudioManagerScript.SetBattleTension(0);
        game.Run(20);
        // Compares the beginning alone, because a faint rest of the other track may still follow.
        Assert.StartsWith("mission 0.8", PlayingSounds);
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        game.Run(5);
        Assert.Equal("menu 0.8", PlayingSounds);
    }

    [Fact]
    public void The_music_of_the_next_battle_is_heard_even_if_that_of_the_last_one_still_fades_out()
    {
        AudioManagerScript.PlayBattleMusic();
        game.Run(3);
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        // One second is meant to be shorter than the fade, so the old battle music is still there
        // when the new one is asked for.
        game.Run(1);
        AudioManagerScript.PlayBattleMusic();
        game.Run(5);
        Assert.Equal("mission 0.8", PlayingSounds);
    }

    [Fact]
    public void A_sound_that_is_asked_for_twice_in_one_frame_plays_once()
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Button);
        // This is a different key for the same sound, so comparing keys would not be enough to
        // notice the repetition.
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.ContinueButton);
        Assert.Equal("button 1.0", PlayingSounds);
        // Once frames have passed the sound may play again. The first one lasts a second and is
        // still heard, hence two entries.
        game.Run(0.1f);
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Button);
        Assert.Equal("button 1.0, button 1.0", PlayingSounds);
    }

    sealed class Chime : Component
    {
        protected override void OnStarted() => AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Button);
    }

    [Fact]
    public void A_message_and_the_screen_that_it_opens_play_the_same_sound_once()
    {
        // The posted action runs within the step, and the component it adds starts in that same
        // step. Both requests therefore fall into one frame although they come from different
        // phases of it.
        game.Post(() =>
        {
            AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Button);
            new SceneObject("Screen").Add<Chime>();
        });
        game.Step();
        Assert.Equal("button 1.0", PlayingSounds);
    }

    [Fact]
    public void A_pause_ends_what_loops_and_lets_the_rest_finish()
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Button);
        AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_NAME_FIRE_SPECIAL_ICBM, looping: true);
        game.Run(0.5f);
        Assert.Equal("button 1.0, siren 1.0", PlayingSounds);
        // The looping siren must be gone at once, without another step. The button has half a
        // second left and ends by itself during the next Run.
        MessageManagerScript.PauseGameEvent();
        Assert.Equal("button 1.0", PlayingSounds);
        game.Run(1);
        Assert.Equal("", PlayingSounds);
    }

    [Fact]
    public void Sounds_are_loud_again_when_the_game_restarts_during_a_pause()
    {
        var sampleMixer = new SampleMixer();
        game.Sound.Open(sampleMixer);
        // Every sample has the same value, so any single one tells the loudness, whatever the
        // position in the tone. 8000 of 32768 is about 0.24 of full scale, which fits the range
        // expected below.
        var tone = new Sound("tone", 1) { Takes = [new(1, Enumerable.Repeat((short)8000, Sound.SampleRate).ToArray())] };
        new SceneObject("gun").Add<SoundSource>(gun =>
        {
            gun.Is2D = true;
            gun.Loops = true;
            gun.Group = "Player";
            gun.Clip = tone;
        }).Play();
        MessageManagerScript.PauseGameEvent();
        Assert.InRange(MeasureLoudness(), 0, 0.01f);
        // Imitates a restart: the manager goes away while the game is paused, and nothing
        // announces the end of the pause. Init has to bring the volume back.
        Scene.FindByPath("AudioManager")!.DestroyNow();
        AudioManagerScript.Init();
        Assert.InRange(MeasureLoudness(), 0.1f, 1);

        float MeasureLoudness()
        {
            game.Step();
            var samples = new float[2 * Sound.SampleRate];
            sampleMixer.Mix(samples);
            // The last sample is taken so that a gradual change of volume has the whole buffer to
            // finish.
            return samples[^1];
        }
    }

    [Fact]
    public void Every_key_has_its_sound()
    {
        var knownKeys = HVJsonHelper.Deserialize<List<StructAudioClipInfo>>(Resources.Text("sounds.json"))!.Select(i => i.Key);
        // The keys in use are the public string constants and the enum names without the lowest
        // value. Both lists are sorted and compared whole, so a missing, superfluous or duplicate
        // key fails. A public constant that is not a string would make the cast throw.
        var usedKeys = typeof(AudioManagerScript).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.IsLiteral).Select(field => (string)field.GetRawConstantValue()!)
            .Concat(Enum.GetNames<MenuAudioClipTypes>().Skip(1));
        Assert.Equal(usedKeys.Order(), knownKeys.Order());
    }
}
