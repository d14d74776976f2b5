namespace Kestrova;

/// <summary>A group of an <see cref="AgentWaveSpawner"/>: units that come one after the other, one for each template, from one point or from several.</summary>
public sealed class GroupSpawnInfo
{
    public SceneObject? m_SpawnPointRef { get => field.NullIfDestroyed(); set; }
    public string m_SpawnPointFindByName = "";

    /// <summary>Each unit comes from a random point of <see cref="m_RandSpawnPointRef"/>. For random units, see <see cref="m_useRandSpawnTemplateList"/>.</summary>
    public bool m_useRandSpawn;
    public SceneObject[] m_RandSpawnPointRef = [];

    public Template?[] m_SpawnTemplateList = [];
    public bool m_SpawnOnGround = true;

    /// <summary>The units are random: <see cref="m_numRandSpawn"/> of them, picked from <see cref="m_randSpawnList"/>, replace <see cref="m_SpawnTemplateList"/>.</summary>
    public bool m_useRandSpawnTemplateList;
    public int m_numRandSpawn;
    public RandomSpawn[] m_randSpawnList = [];

    /// <summary>The one place at which all units of a concentrated wave appear.</summary>
    internal SceneObject? m_ConcentratedSpawnPointTransform { get => field.NullIfDestroyed(); private set; }

    internal bool[] m_HasSpawnPointUsed = [];
    internal bool[] m_HasSpawnedList = [];
    internal SceneObject?[] m_SpawnedList = [];

    /// <summary>The index of the first unit that hasn't come; -1 when all have.</summary>
    internal int NextSlot => Array.IndexOf(m_HasSpawnedList, false);

    /// <summary>The point was destroyed or never set, so the group counts as complete. A group with an empty list of random points waits instead.</summary>
    internal bool IsPointMissing => m_useRandSpawn ? m_RandSpawnPointRef is [{ IsGone: true }, ..] : m_SpawnPointRef is null;

    /// <summary>Makes room for the units, again when the templates have been replaced.</summary>
    internal void EnsureListSizes()
    {
        if (m_useRandSpawnTemplateList && m_SpawnTemplateList.Length != RandomTemplateCount)
        {
            m_SpawnTemplateList = new Template?[RandomTemplateCount];
            PickRandomTemplates();
        }

        if (m_HasSpawnPointUsed.Length != m_RandSpawnPointRef.Length)
            m_HasSpawnPointUsed = new bool[m_RandSpawnPointRef.Length];

        if (m_HasSpawnedList.Length == m_SpawnTemplateList.Length)
            return;

        m_HasSpawnedList = new bool[m_SpawnTemplateList.Length];
        m_SpawnedList = new SceneObject?[m_SpawnTemplateList.Length];
        foreach (var template in m_SpawnTemplateList)
            PoolManagerScript.PrefillObjectsIntoPool(template, 1, capSpawn: true);   // unless there is a copy already
    }

    int RandomTemplateCount => m_randSpawnList.Length == 0 ? 0 : Math.Max(0, m_numRandSpawn);

    internal void PickRandomTemplates()
    {
        if (!m_useRandSpawnTemplateList)
            return;

        for (var i = 0; i < m_SpawnTemplateList.Length; i++)
            m_SpawnTemplateList[i] = RandomSpawn.PickTemplate(m_randSpawnList);
    }

    internal void Clear()
    {
        Array.Clear(m_HasSpawnedList);
        Array.Clear(m_SpawnedList);
    }

    internal void Restart()
    {
        Clear();
        PickRandomTemplates();
    }

    /// <summary>Prepares the units of a challenge. They are always picked at random: a group with fixed templates sends nobody then.</summary>
    internal void Restart(PVP_WaveSpwanInfo info)
    {
        m_numRandSpawn = info.m_count;
        m_HasSpawnPointUsed = new bool[m_RandSpawnPointRef.Length];
        m_SpawnTemplateList = new Template?[info.m_count];
        m_HasSpawnedList = new bool[info.m_count];
        m_SpawnedList = new SceneObject?[info.m_count];
        PickRandomTemplates();
        if (info.m_ConcentratedSpawning && m_RandSpawnPointRef.Length > 0)
            m_ConcentratedSpawnPointTransform = PickRandom(m_RandSpawnPointRef);
    }

    internal SceneObject? ChoosePoint(WaveSpawnInfo wave)
    {
        if (!m_useRandSpawn)
            return m_SpawnPointRef;

        if (wave is { m_SpawnAtSignlePointForComboKill: true, m_DontRepeatSpawnPoint: false })
            return m_ConcentratedSpawnPointTransform;

        if (m_RandSpawnPointRef.Length == 0)
            return null;

        return wave.m_DontRepeatSpawnPoint ? PickUnusedPoint() : PickRandom(m_RandSpawnPointRef);
    }

    static SceneObject PickRandom(SceneObject[] points) => points[Game.Current.Random.Next(points.Length)];

    /// <summary>A point that hasn't been used; once all have been, they may be used again.</summary>
    SceneObject PickUnusedPoint()
    {
        if (!m_HasSpawnPointUsed.Contains(false))
            Array.Clear(m_HasSpawnPointUsed);

        int index;
        do
            index = Game.Current.Random.Next(m_HasSpawnPointUsed.Length);
        while (m_HasSpawnPointUsed[index]);

        m_HasSpawnPointUsed[index] = true;
        return m_RandSpawnPointRef[index];
    }
}
