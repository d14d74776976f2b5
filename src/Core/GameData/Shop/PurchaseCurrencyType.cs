namespace Kestrova;

/// <summary>What a bundle is paid with. IAP is real money.</summary>
public enum PurchaseCurrencyType { None = -1, IAP = 1, Gold, Cash, BattleTokens, Tickets, Max = 20 }
