namespace Kestrova;

/// Which clip a key plays; data/sounds.json.
public sealed class StructAudioClipInfo
{
    public string Key = "", clip = "";
    public float volume = 1;

    public Sound? Sound => Resources.Sound("Sounds/" + clip);
}
