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

    public bool m_IsOnlyDesignForFrenzyMode, m_DisableForFrenzyMode, m_DontRepeatSpawnPoint;
    public GroupSpawnInfo[] m_GroupSpawnList = [];
}
