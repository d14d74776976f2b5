namespace Kestrova;

/// <summary>Which clip a key plays; data/sounds.json.</summary>
public sealed class StructAudioClipInfo
{
    public string Key = "";
    public string clip = "";
    public float volume = 1;

    public Sound? Sound => Resources.Sound("Sounds/" + clip);
}
