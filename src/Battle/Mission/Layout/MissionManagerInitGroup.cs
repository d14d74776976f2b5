namespace Kestrova;

/// <summary>Nothing in the game uses this. The objects of one side that a layout file places: each member is the parent of all objects of a kind.</summary>
public sealed class MissionManagerInitGroup
{
    /// <summary>The parent of all destinations.</summary>
    public SceneObject? objDest;

    public SceneObject? objPaths;
    public SceneObject? objSpawns;
    public SceneObject? objSpawners;

    /// <summary>The parent of the units that stand in the mission; no templates.</summary>
    public SceneObject? objPrefabs;

    public SceneObject? objPanic;
    public SceneObject? objTriggers;

    public IEnumerable<SceneObject> Holders =>
        new[] { objDest, objSpawns, objPaths, objSpawners, objPrefabs, objPanic, objTriggers }.OfType<SceneObject>();
}
