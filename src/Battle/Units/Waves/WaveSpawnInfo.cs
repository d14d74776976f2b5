namespace Kestrova;

/// <summary>Groups that come at the same time.</summary>
public sealed class WaveSpawnInfo : Wave
{
    /// <summary>The key by which a challenge of a match finds its wave; None for all other waves. It doesn't say which units come.</summary>
    public UnitType m_UnitSpawnType;

    public float m_WaveStartTimeRandAdd;
    public float m_LoopTimeRandAdd;

    /// <summary>Replaces <see cref="Wave.m_LoopTime"/> while the infected are wild.</summary>
    public float m_FrenzyLoopTime;

    /// <summary>Comes only while the infected are wild.</summary>
    public bool m_IsOnlyDesignForFrenzyMode;

    /// <summary>Comes only while the infected aren't wild.</summary>
    public bool m_DisableForFrenzyMode;

    /// <summary>All units come at one place, close together.</summary>
    public bool m_SpawnAtSignlePointForComboKill;

    /// <summary>No two units come at the same place, as long as there are others.</summary>
    public bool m_DontRepeatSpawnPoint;

    /// <summary>Another unit comes for each that falls.</summary>
    public bool m_MaintainEnemyCount;

    public GroupSpawnInfo[] m_GroupSpawnList = [];

    /// <summary>The wave's time has come, even if none of its units is there yet.</summary>
    public bool HasBegun { get; internal set; }
}
