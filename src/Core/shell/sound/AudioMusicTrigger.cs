namespace Kestrova;

/// Nothing in the game uses this. Begins a music with its scene.
public sealed class AudioMusicTrigger : Component
{
    public MusicTypes musicClip = MusicTypes.MainMenu;

    protected override void OnStarted() => MessageManagerScript.PlayMusicClip(musicClip);
}
