namespace Kestrova;

/// <summary>What the device's store says of something that is sold for real money.</summary>
public sealed record StoreProduct(string price, string formattedPrice, string currencyCode, string priceAmountMicros,
    string productIdentifier);
