namespace Kestrova;

/// <summary>Nothing in the game uses this. Holders for the objects of one side that a layout file places.</summary>
public sealed class MissionManagerInitGroup
{
    public SceneObject? objDest;
    public SceneObject? objPaths;
    public SceneObject? objSpawns;
    public SceneObject? objSpawners;
    public SceneObject? objPrefabs;
    public SceneObject? objPanic;
    public SceneObject? objTriggers;

    public IEnumerable<SceneObject> Holders =>
        new[] { objDest, objSpawns, objPaths, objSpawners, objPrefabs, objPanic, objTriggers }.OfType<SceneObject>();
}
