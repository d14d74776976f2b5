namespace Kestrova;

/// Knows the points of all paths.
public sealed class PathNodeManagerScript : Component
{
    /// Where somebody comes onto a path, and where he goes from there. Path -1 is any.
    public static void GetClosestPath(SceneObject from, out SceneObject? next, out SceneObject? previous, int pathId)
    {
        previous = Scene.FindAllByTag("PathNode").MinBy(node => Vector3.Distance(node.Position, from.Position));
        next = previous?.Get<PathNodeScript>()?.m_NextPathNode;
    }
}
