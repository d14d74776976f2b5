using Kestrova.World.Sounds;

namespace World.Tests;

public sealed class SoundRecipeTests : IDisposable
{
    readonly Game game = new();

    public SoundRecipeTests() => GameAssemblies.RegisterTemplates();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_key_plays_a_sound_that_is_there()
    {
        var table = HVJsonHelper.Deserialize<List<StructAudioClipInfo>>(Resources.Text("sounds.json"))!;
        Assert.Empty(table.Where(info => info.Sound is null).Select(info => $"{info.Key} has no '{info.clip}'"));
        AudioManagerScript.Init();
        foreach (var music in Enum.GetValues<MusicTypes>().Skip(1))
        {
            AudioManagerScript.StopMusic();
            AudioManagerScript.PlayMusic(music);
            game.Run(0.1f);
            Assert.Single(Scene.GetAll<SoundSource>(), source => source.IsPlaying);
        }
    }

    [Fact]
    public void All_lines_of_the_radio_have_words()
    {
        MissionStart.LoadProgress();
        var radio = Template.Find("Rudid/PlayerRudid_Prefab")!.Peek<MissionVOScript>();
        var lines = typeof(MissionVOScript).GetFields().Where(field => field.FieldType == typeof(RadioLines))
            .SelectMany(field => ((RadioLines)field.GetValue(radio)!).All);
        Assert.DoesNotContain(lines, key => LocalizationPlatform.GetTranslatedText(key, "") == "");
    }

    [Fact]
    public void Everybody_with_a_voice_in_a_mission_has_something_to_say()
    {
        game.Scenes.Sources.Add(MissionScene.Find);
        Assert.True(MissionStart.Play("Challenge_T1_C3"));
        game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
        game.Run(5);
        Assert.Empty(Scene.GetAll<GameSoundScript>().Where(voice => voice.m_ClipVariationList.Length == 0)
            .Select(voice => voice.Owner.Name));
    }

    [Fact]
    public void A_full_disk_gets_no_sounds()
    {
        var made = new List<string>();
        SoundCache.Make(game.Folders.Player, made.Add, minFreeBytes: long.MaxValue / 2);
        Assert.Empty(made);
    }

    [Theory, InlineData(0, true), InlineData(1, false)]
    public void Only_a_loop_begins_with_the_echo_of_its_end(double tail, bool isLoop)
    {
        var song = new Song(beatFrames: Sound.SampleRate / 2, bars: 1, seed: 1, tail);
        song.Play("drums", 3, new(synth => [synth.White(0.2)]), 0);
        var start = song.Master(loudness: -20, reverbLevel: 0, new Section("drums", Loudness: -20, ReverbLevel: 0))[0][..(Sound.SampleRate / 2)];
        Assert.Equal(isLoop, start.Peak() > 0.001f);
    }

    /// <summary>Only some of the sounds, since making all of them takes a minute.</summary>
    [Theory]
    [InlineData("button"), InlineData("timer_tick"), InlineData("low_health"), InlineData("gun40")]
    [InlineData("radio_urgent"), InlineData("zombie_attack"), InlineData("tank_engine"), InlineData("lose_short")]
    public void Sounds_keep_their_length_their_peak_and_end_in_silence_or_where_they_began(string name)
    {
        var recipe = Recipes.All.Single(r => r.Sound.Path == "Sounds/" + name);
        foreach (var channel in recipe.Make(0))
        {
            Assert.InRange(channel.Length, 1, recipe.Sound.Length * Sound.SampleRate + 1);
            Assert.InRange(channel.Peak(), 0.01f, 0.9f);
            Assert.InRange(channel.Average(), -0.003f, 0.003f);
            var steepest = channel.Zip(channel.Skip(1), (a, b) => Math.Abs(a - b)).Max();
            Assert.InRange(Math.Abs(channel[0] - channel[^1]), 0, steepest);
        }
    }
}
