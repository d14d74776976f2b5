namespace Kestrova;

/// What a bundle is paid with. IAP is real money.
public enum PurchaseCurrencyType { None = -1, IAP = 1, Gold, Cash, BattleTokens, Tickets, Max = 20 }
