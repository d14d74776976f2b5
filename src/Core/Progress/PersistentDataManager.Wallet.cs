namespace Kestrova;

/// <summary>What the player can spend. Currencies go by the names of CurrencyType.</summary>
public static partial class PersistentDataManager
{
    /// <summary>A save may list a currency more than once. The first balance counts, and all change together.</summary>
    static List<PlayerCurrencyData> FindBalances(string currencyPk) => LoadedPlayerData.currency.FindAll(entry => entry.pk == currencyPk);

    public static int GetCurrencyOwned(string currencyPk) => LoadedPlayerData.currency.Find(entry => entry.pk == currencyPk)?.currencyAmount ?? 0;

    /// <summary>Also false for a price of 0: callers give away themselves what is free.</summary>
    public static bool CanPurchase(CurrencyType _type, int _currencyAmount) =>
        _currencyAmount > 0 && GetCurrencyOwned($"{_type}") >= _currencyAmount;

    /// <summary>
    /// Pays. False, with nothing spent, when the player can't. The live service gets <paramref name="sourcename"/> as the place of the purchase,
    /// and <paramref name="source"/> as what was bought.
    /// </summary>
    public static bool TryPurchase(CurrencyType _type, int _currencyAmount, string sourcename, string source, int Qty)
    {
        if (!CanPurchase(_type, _currencyAmount))
            return false;

        AdjustCurrency($"{_type}", -_currencyAmount);
        GowAdjustCurrency($"{_type}", -_currencyAmount, sourcename, source, Qty);
        return true;
    }

    /// <summary>Pays for an upgrade, despite the name. False when the player can't.</summary>
    public static bool CheckUpgradeLevel(Currency upgradeCost, string sourcename, string source) =>
        TryPurchase(upgradeCost.CType, upgradeCost.getValue, sourcename, source, 1);

    public static void AdjustCurrency(string currencyPk, int iAmount)
    {
        foreach (var balance in FindBalances(currencyPk))
            balance.Add(iAmount);

        MessageManagerScript.CurrencyAdjust();
        SavePlayerData();
        if (iAmount != 0)
            MessageManagerScript.HVACurrencyAdjust(currencyPk, iAmount);
    }

    /// <summary>
    /// Only reports a change to the live service. <see cref="AdjustCurrency"/> makes the change. <paramref name="m_source_qty"/> is how the
    /// number of <paramref name="m_source"/> changes: 1 for most purchases, -1 for rewards.
    /// </summary>
    public static void GowAdjustCurrency(string currencyPk, int iAmount, string m_sSourceName, string m_source, int m_source_qty)
    {
        if (iAmount == 0)
            return;

        foreach (var _ in FindBalances(currencyPk))
            HVGameOfWhalesManager.Converting(m_sSourceName, new() { [currencyPk] = iAmount, [m_source] = m_source_qty });
    }

    /// <summary>Sets the balance to an amount, despite the name.</summary>
    public static void ClearCurrency(string currencyPk, int iAmount)
    {
        foreach (var balance in FindBalances(currencyPk))
            balance.currencyAmount = iAmount;

        SavePlayerData();
    }

    /// <summary>Rounds an amount, so that it looks like a price: 120 becomes 150, 1,249 becomes 1,200, and 12,491 becomes 13,000.</summary>
    public static int RoundOff(int number) => number switch
    {
        < 50 => 50,
        <= 100 => 100,
        <= 1000 when number % 100 != 0 => (number + 50) / 50 * 50,
        <= 10000 => number / 100 * 100 + (number % 100 < 50 ? 0 : 100),
        _ => number / 1000 * 1000 + (number % 1000 < 491 ? 0 : 1000),   // not 500, which would change prices
    };
}
