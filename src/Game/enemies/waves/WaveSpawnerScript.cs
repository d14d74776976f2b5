namespace Kestrova;

/// Sends units in waves, the older way.
public sealed class WaveSpawnerScript : Component
{
    public bool m_Active;
}
