namespace Kestrova;

/// <summary>An amount of one currency.</summary>
public sealed class Currency
{
    public CurrencyType CType = CurrencyType.None;
    public string CVal = "0";

    public Currency() { }

    public Currency(CurrencyType type, int amount)
    {
        CType = type;
        CVal = amount.ToString();
    }

    public int getValue => Utility.ParseStrToInt(CVal, 0);

    public void SetCurrencyValue(int amount) => CVal = amount.ToString();

    public void Copy(Currency? other)
    {
        if (other != null)
        {
            CType = other.CType;
            CVal = other.CVal;
        }
    }

    public void Clear() => Copy(new());
}
