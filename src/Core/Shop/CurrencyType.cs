namespace Kestrova;

/// <summary>The currencies of the game; data and saves use the names.</summary>
public enum CurrencyType
{
    None = -1,

    /// <summary>Cash.</summary>
    Standard,

    /// <summary>Gold.</summary>
    Premium,
    BattleTokens, Tickets, Energy,

    /// <summary>A fifth currency. It has no other name: the game's texts call it "Currency 5".</summary>
    Currency5,
    XP,

    /// <summary>No currency of the game: real money, or something other than money.</summary>
    Max = 20,
}
