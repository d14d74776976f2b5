namespace Kestrova;

/// Leads a unit from point to point of a path.
public sealed class AIPathFollowScript : Component
{
    public SceneObject? m_PrevPathNode { get => field.Live(); set; }
    public SceneObject? m_NextPathNode { get => field.Live(); set; }
}
