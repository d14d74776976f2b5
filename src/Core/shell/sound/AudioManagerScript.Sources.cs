namespace Kestrova;

partial class AudioManagerScript
{
    const int EffectSourceCount = 16;
    const int AmbientChannelCount = 3;

    /// <summary>Effects take turns on these.</summary>
    SoundSource[] audioSources = [];
    Fader[] ambience = [];

    /// <summary>The music of menus and online matches.</summary>
    Fader musicSource = null!;

    /// <summary>The music of missions and their results.</summary>
    Fader ingameMusicSource = null!;
    BattleMusic battleMusic = null!;

    static readonly Template template = new("AudioManager", o =>
    {
        var manager = o.Add<AudioManagerScript>();
        manager.audioSources = [.. Enumerable.Range(0, EffectSourceCount).Select(_ => Source(o, "Effects"))];
        manager.ambience = [.. Enumerable.Range(0, AmbientChannelCount).Select(_ => Loop("Ambience"))];
        manager.musicSource = Loop("Music");
        manager.ingameMusicSource = Loop("Music");
        manager.battleMusic = new(manager, Looping("Music"), Looping("Music"));

        Fader Loop(string group) => new(manager, Looping(group));

        SoundSource Looping(string group)
        {
            var source = Source(o, group);
            source.Loops = true;
            return source;
        }
    });

    static SoundSource Source(SceneObject o, string group) =>
        o.Add<SoundSource>(s => { s.IsFlat = true; s.Group = group; });
}
