namespace Kestrova;

/// <summary>What a mission of a mode costs.</summary>
public struct StructModeWiseEnergyCost
{
    public GameMode m_GameMode;
    public int m_energyCost;
}
