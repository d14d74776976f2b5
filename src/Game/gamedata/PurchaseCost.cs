namespace Kestrova;

/// A price: the first currency is the one that is asked, the second an alternative.
public sealed class PurchaseCost
{
    public List<Currency> GetCurrencyList { get; } = [];
}
