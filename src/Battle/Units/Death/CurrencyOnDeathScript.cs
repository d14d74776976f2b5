namespace Kestrova;

/// <summary>What a kill is worth, for the mission's accounts.</summary>
public sealed class CurrencyOnDeathScript : Component
{
    public CurrencyType m_CurrencyType;
    public int m_CurrencyAmount = 1;
}
