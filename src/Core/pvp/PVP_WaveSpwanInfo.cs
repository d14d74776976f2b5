namespace Kestrova;

/// A wave of enemies that a challenge of a match brings. Times are in seconds.
public sealed class PVP_WaveSpwanInfo
{
    public UnitType m_unityType;
    public int m_count, m_waveStartTime, m_LoopIntervel;
    public bool m_isLooping, m_ConcentratedSpawning, m_MaintainFixedEnemyCount;
}
