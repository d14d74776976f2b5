namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps a number of units alive around a place while the player is far away.</summary>
public sealed class SpawnerScript : Component
{
    const float FreeRadius = 10;

    public sealed class SpawnInfo
    {
        /// <summary>Seconds from the spawner's start until the first unit.</summary>
        public float m_MinRoundTime;

        /// <summary>Seconds from the spawner's start until no more units come; 0 for no end.</summary>
        public float m_MaxRoundTime;

        public Template? m_Prefab;
        public int m_MaxActive = 3;

        internal readonly List<SceneObject> Active = [];

        internal bool IsDue(float elapsed) => m_Prefab != null && Active.Count < m_MaxActive
            && elapsed >= m_MinRoundTime && (m_MaxRoundTime <= 0 || elapsed < m_MaxRoundTime);
    }

    public float m_InitialSpawnTime = 1;
    public float m_SpawnUpdateTime = 2.5f;
    public float m_MinDistToPlayer = 200;
    public int m_MaxTotalActive = 5;
    public List<SpawnInfo> m_SpawnInfoList = [];

    float m_RoundStartTime;
    SceneObject? m_PlayerGob { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated() => m_PlayerGob = Player.Drone;

    protected override void OnStarted()
    {
        m_RoundStartTime = Time.Now;
        Every(m_SpawnUpdateTime, UpdateSpawner, m_InitialSpawnTime);
    }

    void UpdateSpawner()
    {
        foreach (var info in m_SpawnInfoList)
            info.Active.RemoveAll(unit => !unit.ActiveInScene);

        if (m_SpawnInfoList.Sum(info => info.Active.Count) >= m_MaxTotalActive || IsPlayerNear || IsBlocked)
            return;

        foreach (var info in m_SpawnInfoList)
            if (info.IsDue(Time.Now - m_RoundStartTime)
                && PoolManagerScript.FindPooledObject(info.m_Prefab, Position, Rotation, Owner.Layer) is { } unit)
            {
                info.Active.Add(unit);
                return;
            }
    }

    bool IsPlayerNear => m_PlayerGob is { } player
        && ((player.Position - Position) with { Y = 0 }).Length() < m_MinDistToPlayer;

    bool IsBlocked
    {
        get
        {
            foreach (var hit in Physics.Overlap(Position, FreeRadius))
                if (hit.Object.Tag == "Vehicle")
                    return true;

            return false;
        }
    }
}
