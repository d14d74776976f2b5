namespace Kestrova;

/// Units that come together, one for each template, from one point or from several.
public sealed class GroupSpawnInfo
{
    public SceneObject? m_SpawnPointRef;
    public string m_SpawnPointFindByName = "";

    /// Each unit takes any of the points.
    public bool m_useRandSpawn;
    public SceneObject[] m_RandSpawnPointRef = [];

    public Template[] m_SpawnTemplateList = [];
    public bool m_SpawnOnGround = true;

    /// So many units are drawn from the list instead.
    public bool m_useRandSpawnTemplateList;
    public int m_numRandSpawn;
    public RandomSpawn[] m_randSpawnList = [];
}
