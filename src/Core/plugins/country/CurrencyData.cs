namespace HVPlugins;

/// A currency; the amount of it that one US dollar buys.
public sealed record CurrencyData(string name, string currencySymbol, string currencyCode, string countryCode, double amount);
