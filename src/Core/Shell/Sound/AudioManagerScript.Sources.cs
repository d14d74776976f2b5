namespace Kestrova;

partial class AudioManagerScript
{
    const int EffectSourceCount = 16;
    const int AmbientChannelCount = 3;

    /// <summary>Effects take turns on these.</summary>
    SoundSource[] audioSources = [];
    Fader[] ambience = [];

    /// <summary>The music of menus, also before and after matches.</summary>
    Fader musicSource = null!;

    /// <summary>The music of a mission's results. During the mission, <see cref="battleMusic"/> plays.</summary>
    Fader ingameMusicSource = null!;

    BattleMusic battleMusic = null!;

    static readonly Template template = new("AudioManager", o =>
    {
        var manager = o.Add<AudioManagerScript>();
        manager.audioSources = [.. Enumerable.Range(0, EffectSourceCount).Select(_ => CreateSource(o, "Effects"))];
        manager.ambience = [.. Enumerable.Range(0, AmbientChannelCount).Select(_ => CreateFader("Ambience"))];
        manager.musicSource = CreateFader("Music");
        manager.ingameMusicSource = CreateFader("Music");
        manager.battleMusic = new(manager, CreateLoopingSource("Music"), CreateLoopingSource("Music"));

        Fader CreateFader(string group) => new(manager, CreateLoopingSource(group));

        SoundSource CreateLoopingSource(string group)
        {
            var source = CreateSource(o, group);
            source.Loops = true;
            return source;
        }
    });

    static SoundSource CreateSource(SceneObject o, string group) =>
        o.Add<SoundSource>(s => { s.Is2D = true; s.Group = group; });
}
