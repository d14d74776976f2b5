namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps its object when the scene changes.</summary>
public sealed class DontDestroy : Component
{
    protected override void OnCreated() => Owner.KeepAcrossScenes();
}
