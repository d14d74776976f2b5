namespace Kestrova;

public abstract partial class Q_Panel
{
    /// <summary>The label that shows the price, or its first currency.</summary>
    public PriceIconInfo? PrimaryCurrency;

    /// <summary>The label that shows the second currency of a price.</summary>
    public PriceIconInfo? SecondaryCurrency;

    public void SetCurrency(PurchaseCost? cost) => ShowCurrencies(cost, SetCurrency);

    /// <summary>Shows the icons alone, for buttons that show their amounts themselves.</summary>
    public void SetCurrencyIcon(PurchaseCost? cost) => ShowCurrencies(cost, (currency, widget) => widget?.SetCurrencyIcon(currency));

    /// <summary>Each currency has its own widget; those that are left over are hidden.</summary>
    void ShowCurrencies(PurchaseCost? cost, Action<Currency, PriceIconInfo?> show)
    {
        if (cost is null)
            return;

        DisableCurrencyValues();
        foreach (var (currency, widget) in cost.GetCurrencyList.Zip([PrimaryCurrency, SecondaryCurrency]))
            show(currency, widget);
    }

    public static void SetCurrency(Currency? currency, PriceIconInfo? widget)
    {
        if (currency != null)
            widget?.SetCurrencyPrice(currency);
    }

    public void DisableCurrencyValues()
    {
        PrimaryCurrency?.Owner.Active = false;
        SecondaryCurrency?.Owner.Active = false;
    }

    /// <summary>The name of a currency's icon; empty for other numbers.</summary>
    public static string GetSpriteIcon(int currencyType) => Utility.GetCurrencySprite((CurrencyType)currencyType);
}
