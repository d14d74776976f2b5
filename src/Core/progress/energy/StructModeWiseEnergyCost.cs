namespace Kestrova;

/// What a mission of a mode costs.
public struct StructModeWiseEnergyCost
{
    public GameMode m_GameMode;
    public int m_energyCost;
}
