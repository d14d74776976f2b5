namespace HVPlugins;

/// <summary>A currency and its exchange rate: one US dollar buys <paramref name="amount"/> of it.</summary>
public sealed record CurrencyData(string name, string currencySymbol, string currencyCode, string countryCode, double amount);
