namespace Kestrova;

/// <summary>What all waves of spawners have. Times are in seconds.</summary>
public abstract class Wave
{
    public bool m_Active = true;
    public float m_WaveStartTime;

    /// <summary>The time counted so far towards <see cref="m_WaveStartTime"/>, at which the wave comes.</summary>
    public float m_WaveTimer;

    /// <summary>A setting: the wave comes again, <see cref="m_LoopTime"/> seconds after it was complete or later.</summary>
    public bool m_Looping;

    /// <summary>A setting: the wave doesn't come again before its units are gone.</summary>
    public bool m_WaitToLoop = true;

    public float m_LoopTime;

    /// <summary>The wave is complete now, and will come again.</summary>
    public bool m_WaitingToLoop;
}
