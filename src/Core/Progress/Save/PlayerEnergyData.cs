namespace Kestrova;

/// <summary>What is in a pool of energy, and since when, in seconds since 1970.</summary>
public sealed class PlayerEnergyData
{
    public EnegyModeType m_EnergyMode;
    public int m_CurrentEnergylevel;
    public double m_LastFillTime;
}
