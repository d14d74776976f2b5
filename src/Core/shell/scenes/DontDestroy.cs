namespace Kestrova;

/// Keeps its object when the scene changes.
public sealed class DontDestroy : Component
{
    protected override void OnCreated() => Owner.KeepAcrossScenes();
}
