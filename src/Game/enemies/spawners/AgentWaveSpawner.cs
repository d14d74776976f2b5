namespace Kestrova;

/// Sends units in waves.
public sealed class AgentWaveSpawner : Component
{
    public bool m_Active;

    /// From its first wave.
    public void ResetSpawner() { }
}
