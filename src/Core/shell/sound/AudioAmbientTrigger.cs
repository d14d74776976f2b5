namespace Kestrova;

/// Nothing in the game uses this. Begins an ambience with its scene.
public sealed class AudioAmbientTrigger : Component
{
    public MenuAudioClipTypes selectedSound = MenuAudioClipTypes.AmbientWorldBattle;

    protected override void OnStarted() => AudioManagerScript.PlayAmbient(selectedSound, 0);
}
