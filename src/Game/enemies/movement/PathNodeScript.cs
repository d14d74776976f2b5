namespace Kestrova;

/// A point of a path.
public sealed class PathNodeScript : Component
{
    public SceneObject? m_NextPathNode { get => field.Live(); set; }
}
