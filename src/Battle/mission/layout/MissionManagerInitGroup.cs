namespace Kestrova;

/// Holders for the objects of one side that a layout file places.
public sealed class MissionManagerInitGroup
{
    public SceneObject? objDest, objPaths, objSpawns, objSpawners, objPrefabs, objPanic, objTriggers;

    public IEnumerable<SceneObject> Holders =>
        new[] { objDest, objSpawns, objPaths, objSpawners, objPrefabs, objPanic, objTriggers }.OfType<SceneObject>();
}
