namespace Kestrova;

/// Sends units in waves. They belong to the side on whose layer it stands.
public sealed class AgentWaveSpawner : Component
{
    public bool m_Active = true;

    /// Tells the mission when it has no more units to send.
    public bool m_SignalWhenExhausted;

    /// A point is free when nobody stands so near.
    public float m_MinimumSpawnProximity = 10;

    public DestinationModifier? destinationModifier, destinationPanicModifier;
    public WaveSpawnerName[] m_NextWaveSpawnerFindByNameList = [];
    public WaveSpawnInfo[] m_WaveSpawnList = [];

    /// From its first wave.
    public void ResetSpawner() { }
}
