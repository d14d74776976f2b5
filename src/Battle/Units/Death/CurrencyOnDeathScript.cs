namespace Kestrova;

/// <summary>Money that a kill by the player adds to the mission's statistics. No unit of the game has this component.</summary>
public sealed class CurrencyOnDeathScript : Component
{
    public CurrencyType m_CurrencyType;
    public int m_CurrencyAmount = 1;
}
