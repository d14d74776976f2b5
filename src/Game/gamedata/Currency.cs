namespace Kestrova;

/// An amount of one currency.
public sealed class Currency
{
    public CurrencyType CType = CurrencyType.None;
    public string CVal = "0";
}
