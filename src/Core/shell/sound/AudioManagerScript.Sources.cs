namespace Kestrova;

partial class AudioManagerScript
{
    const int EffectsAtOnce = 16;
    const int AmbientChannels = 3;

    /// <summary>Effects take turns on these.</summary>
    SoundSource[] audioSources = [];
    Fader[] ambience = [];

    /// <summary>The music of menus and online matches, and that of missions and their results.</summary>
    Fader musicSource = null!, ingameMusicSource = null!;
    BattleMusic battleMusic = null!;

    static readonly Template template = new("AudioManager", o =>
    {
        var it = o.Add<AudioManagerScript>();
        it.audioSources = [.. Enumerable.Range(0, EffectsAtOnce).Select(_ => Source(o, "Effects"))];
        it.ambience = [.. Enumerable.Range(0, AmbientChannels).Select(_ => Loop("Ambience"))];
        (it.musicSource, it.ingameMusicSource) = (Loop("Music"), Loop("Music"));
        it.battleMusic = new(it, Looping("Music"), Looping("Music"));

        Fader Loop(string group) => new(it, Looping(group));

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
