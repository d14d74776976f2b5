namespace Kestrova;

/// <summary>The currencies; data and saves use the names. Max means none.</summary>
public enum CurrencyType
{
    None = -1, Standard, Premium, BattleTokens, Tickets, Energy, Currency5, XP,
    Max = 20,
}
