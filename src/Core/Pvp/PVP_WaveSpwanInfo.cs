namespace Kestrova;

/// <summary>A wave of enemies that a challenge of a match brings. Times are in seconds.</summary>
public sealed class PVP_WaveSpwanInfo
{
    /// <summary>The type of the wave's units. A spawner finds its wave by it.</summary>
    public UnitType m_unityType;

    public int m_count;

    /// <summary>Seconds from the start of the challenge until the wave comes.</summary>
    public int m_waveStartTime;

    public int m_LoopIntervel;
    public bool m_isLooping;

    /// <summary>All units come at one place, close together.</summary>
    public bool m_ConcentratedSpawning;

    /// <summary>Another unit comes for each that falls.</summary>
    public bool m_MaintainFixedEnemyCount;
}
