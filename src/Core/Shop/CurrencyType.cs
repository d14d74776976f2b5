namespace Kestrova;

/// <summary>The currencies of the game; data and saves use the names.</summary>
public enum CurrencyType
{
    None = -1, Standard, Premium, BattleTokens, Tickets, Energy, Currency5, XP,

    /// <summary>No currency of the game: real money, or something other than money.</summary>
    Max = 20,
}
