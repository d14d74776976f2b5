namespace Kestrova;

/// <summary>Nothing in the game uses this. Goes on to a scene once the player is connected to its rooms.</summary>
public sealed class BootstrapPIO : Component
{
    public string levelToLoad = "";

    /// <summary>Outlives the change of scenes.</summary>
    public SceneObject? keep;

    public NetworkManager? network;

    protected override void OnStarted() => keep?.KeepAcrossScenes();

    protected override void OnFrame()
    {
        if (network is not { Connected: true })
            return;

        On = false;   // this component may be on the object that is kept
        Scene.Load(levelToLoad);
    }
}
