namespace Kestrova;

/// <summary>The terms on which the shop sells the drone, weapon or bundle with the same key.</summary>
public sealed class PmtParamConfig : SaleTerms
{
    /// <summary>The item's number in analytics events. Nothing reads it.</summary>
    public string? HVAIDValue;
    public bool IsComingSoon;

    public PmtParamConfig() => OrderID = 1000;   // a row that names no place comes last

    (CurrencyType Type, int Amount)[] Amounts =>
    [
        (CurrencyType.Standard, StandardCurrency), (CurrencyType.Premium, PremiumCurrency),
        (CurrencyType.BattleTokens, BattleTokens), (CurrencyType.Tickets, Tickets), (CurrencyType.Currency5, Currency5),
    ];

    /// <summary>-1 when the row sets no price.</summary>
    public int Getprice() => Amounts.Select(entry => entry.Amount).FirstOrDefault(amount => amount > 0, -1);

    /// <summary>Replaces the amounts of <paramref name="price"/> by those of this row, if the row sets a price.</summary>
    public void UpdateCurrency(PurchaseCost price)
    {
        if (Getprice() < 1)
            return;

        price.Clear();
        foreach (var (type, amount) in Amounts)
            if (amount != -1)
                price.ReplaceValue(type, amount);
    }

    /// <summary>What a bundle is paid with: real money when the row sets no price.</summary>
    public PurchaseCurrencyType GetCurrencyType()
    {
        if (StandardCurrency > 0)
            return PurchaseCurrencyType.Cash;

        if (PremiumCurrency > 0)
            return PurchaseCurrencyType.Gold;

        if (BattleTokens > 0)
            return PurchaseCurrencyType.BattleTokens;

        return Tickets > 0 ? PurchaseCurrencyType.Tickets : PurchaseCurrencyType.IAP;
    }

    public void UpdateConfig(PmtParamConfig other) => CopyFrom(other);
    public void SetAbTestingValue(AbTestingJson abRow) => CopyFrom(abRow);
}
