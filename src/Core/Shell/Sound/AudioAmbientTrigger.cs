namespace Kestrova;

/// <summary>Nothing in the game uses this. Begins an ambience with its scene.</summary>
public sealed class AudioAmbientTrigger : Component
{
    public MenuAudioClipTypes selectedSound = MenuAudioClipTypes.AmbientWorldBattle;

    protected override void OnStarted() => AudioManagerScript.PlayAmbient(selectedSound, 0);
}
