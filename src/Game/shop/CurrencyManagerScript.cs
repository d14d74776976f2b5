namespace Kestrova;

/// What a mission has brought in, by currency.
public static class CurrencyManagerScript
{
    public static int currencyMultiplier => 1;
    public static void AdjustCurrency(CurrencyType type, int amount) { }
}
