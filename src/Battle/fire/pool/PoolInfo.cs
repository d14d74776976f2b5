namespace Kestrova;

/// The copies of one template.
public sealed class PoolInfo
{
    public Template? m_PoolPrefab;

    /// Copies that are made with the scene.
    public int m_NumToPool = 25;

    /// The pool makes no more copies than these.
    public bool m_StaticOnly;

    public readonly List<SceneObject> m_SpawnedRefList = [];

    internal SceneObject? Idle => m_SpawnedRefList.Find(static copy => !copy.IsGone && !copy.Active);
}
