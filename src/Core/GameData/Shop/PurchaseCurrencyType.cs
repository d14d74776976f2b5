namespace Kestrova;

/// <summary>What a bundle is paid with.</summary>
public enum PurchaseCurrencyType
{
    None = -1,

    /// <summary>Real money.</summary>
    IAP = 1,

    Gold,

    /// <summary>The game's cash, not real money.</summary>
    Cash,

    BattleTokens, Tickets, Max = 20,
}
