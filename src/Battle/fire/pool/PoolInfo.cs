namespace Kestrova;

/// The copies of one template.
public sealed class PoolInfo
{
    public Template? m_PoolPrefab;

    /// So many are made with the scene.
    public int m_NumToPool = 25;

    /// No more than these are ever handed out.
    public bool m_StaticOnly;

    public readonly List<SceneObject> m_SpawnedRefList = [];

    internal SceneObject? Idle => m_SpawnedRefList.Find(static copy => !copy.IsGone && !copy.Active);
}
