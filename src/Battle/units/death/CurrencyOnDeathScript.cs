namespace Kestrova;

/// What a kill is worth, for the mission's accounts.
public sealed class CurrencyOnDeathScript : Component
{
    public CurrencyType m_CurrencyType;
    public int m_CurrencyAmount = 1;
}
