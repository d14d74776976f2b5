namespace Kestrova;

/// <summary>A wave of enemies that a challenge of a match brings. Times are in seconds.</summary>
public sealed class PVP_WaveSpwanInfo
{
    public UnitType m_unityType;
    public int m_count;
    public int m_waveStartTime;
    public int m_LoopIntervel;
    public bool m_isLooping;
    public bool m_ConcentratedSpawning;
    public bool m_MaintainFixedEnemyCount;
}
