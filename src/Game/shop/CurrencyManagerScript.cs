namespace Kestrova;

/// What a mission has brought in, by currency.
public static class CurrencyManagerScript
{
    public static void AdjustCurrency(CurrencyType type, int amount) { }
}
