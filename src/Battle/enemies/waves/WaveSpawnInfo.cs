namespace Kestrova;

/// Groups that come at the same time. Times are in seconds.
public sealed class WaveSpawnInfo
{
    public bool m_Active = true;

    /// Lets the challenges of a match find it.
    public UnitType m_UnitSpawnType;

    public float m_WaveStartTime, m_WaveStartTimeRandAdd, m_WaveTimer;

    /// Comes again so long after it was complete; with m_WaitToLoop not before its units are gone.
    public bool m_Looping, m_WaitToLoop = true;
    public float m_LoopTime, m_LoopTimeRandAdd, m_FrenzyLoopTime;
    public bool m_WaitingToLoop;

    /// Comes only while the infected are wild, or only while they aren't.
    public bool m_IsOnlyDesignForFrenzyMode, m_DisableForFrenzyMode;

    /// All at one place, close together.
    public bool m_SpawnAtSignlePointForComboKill;

    /// No two at the same place, as long as there are others.
    public bool m_DontRepeatSpawnPoint;

    /// Another comes for each that falls.
    public bool m_MaintainEnemyCount;

    public GroupSpawnInfo[] m_GroupSpawnList = [];

    /// Its time has come, whether anybody is there yet or not.
    public bool HasBegun { get; internal set; }
}
