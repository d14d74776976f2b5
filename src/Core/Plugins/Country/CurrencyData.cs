namespace HVPlugins;

/// <summary>A currency; the amount of it that one US dollar buys.</summary>
public sealed record CurrencyData(string name, string currencySymbol, string currencyCode, string countryCode, double amount);
