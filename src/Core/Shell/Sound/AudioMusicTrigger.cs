namespace Kestrova;

/// <summary>Nothing in the game uses this. Starts music with its scene.</summary>
public sealed class AudioMusicTrigger : Component
{
    public MusicTypes musicClip = MusicTypes.MainMenu;

    protected override void OnStarted() => MessageManagerScript.PlayMusicClip(musicClip);
}
