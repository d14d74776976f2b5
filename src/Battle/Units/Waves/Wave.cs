namespace Kestrova;

/// <summary>What all waves of spawners have. Times are in seconds.</summary>
public abstract class Wave
{
    public bool m_Active = true;

    /// <summary>The seconds to wait for the wave, or for its next round; no moment of the mission.</summary>
    public float m_WaveStartTime;

    /// <summary>The seconds counted so far. The wave comes when they reach <see cref="m_WaveStartTime"/>.</summary>
    public float m_WaveTimer;

    /// <summary>A setting: the wave comes again, <see cref="m_LoopTime"/> seconds after it was complete or later.</summary>
    public bool m_Looping;

    /// <summary>A setting: the wave doesn't come again before its units are gone.</summary>
    public bool m_WaitToLoop = true;

    public float m_LoopTime;

    /// <summary>The wave is complete now, and will come again.</summary>
    public bool m_WaitingToLoop;
}
