namespace Kestrova;

/// Groups that come at the same time.
public sealed class WaveSpawnInfo : Wave
{
    /// Lets the challenges of a match find the wave.
    public UnitType m_UnitSpawnType;

    public float m_WaveStartTimeRandAdd, m_LoopTimeRandAdd, m_FrenzyLoopTime;

    /// Comes only while the infected are wild, or only while they aren't.
    public bool m_IsOnlyDesignForFrenzyMode, m_DisableForFrenzyMode;

    /// All units come at one place, close together.
    public bool m_SpawnAtSignlePointForComboKill;

    /// No two units come at the same place, as long as there are others.
    public bool m_DontRepeatSpawnPoint;

    /// Another unit comes for each that falls.
    public bool m_MaintainEnemyCount;

    public GroupSpawnInfo[] m_GroupSpawnList = [];

    /// The wave's time has come, even if none of its units is there yet.
    public bool HasBegun { get; internal set; }
}
