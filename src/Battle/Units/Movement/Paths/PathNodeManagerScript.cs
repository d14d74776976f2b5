namespace Kestrova;

/// <summary>Finds the points of paths.</summary>
public sealed class PathNodeManagerScript : Component
{
    public static List<SceneObject> m_PathNodeList => Scene.FindAllByTag("PathNode");

    /// <summary>Finds two points, not a path: the nearest, at which a unit joins the path (<paramref name="previous"/>), and the one after that. Path -1 is any.</summary>
    public static void GetClosestPath(SceneObject from, out SceneObject? next, out SceneObject? previous, int pathId)
    {
        previous = m_PathNodeList.Where(node => pathId == -1 || node.Get<PathNodeScript>()?.m_PathId == pathId)
            .MinBy(node => Vector3.Distance(node.Position, from.Position));
        next = GetNextPathNode(previous);
    }

    public static SceneObject? GetNextPathNode(SceneObject? node) => node?.Get<PathNodeScript>()?.m_NextPathNode;
}
