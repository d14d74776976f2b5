namespace Kestrova;

public enum EClipSelectionType { ByClipType, ByClip, ByClipName }

/// <summary>A sound that a button has in place of the usual click.</summary>
public abstract class ButtonSound : Component
{
    /// <summary>Which of the other fields tells the sound.</summary>
    public EClipSelectionType clipSelection;

    public Sound? clip;
    public string audioClipName = "";

    /// <summary>Names one of the game's menu sounds, while <see cref="clip"/> holds a sound itself.</summary>
    public MenuAudioClipTypes audioClip = MenuAudioClipTypes.Button;

    protected void Play()
    {
        if (clipSelection == EClipSelectionType.ByClipName)
            AudioManagerScript.PlayAudioClipByName(audioClipName);
        else if (clipSelection == EClipSelectionType.ByClipType)
            AudioManagerScript.PlayAudioClip(audioClip);
        else if (clip != null)
            AudioManagerScript.PlayAudioClip(clip);
    }
}
