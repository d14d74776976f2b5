namespace Kestrova;

/// <summary>The copies of one template.</summary>
public sealed class PoolInfo
{
    public Template? m_PoolPrefab;

    /// <summary>Copies that are made with the scene.</summary>
    public int m_NumToPool = 25;

    /// <summary>The pool makes no copies beyond <see cref="m_NumToPool"/>.</summary>
    public bool m_StaticOnly;

    public readonly List<SceneObject> m_SpawnedRefList = [];

    internal SceneObject? Idle => m_SpawnedRefList.Find(static copy => !copy.IsGone && !copy.Active);
}
