namespace Kestrova;

public abstract partial class Q_Panel
{
    public void SetCurrency(PurchaseCost? cost)
    {
        if (cost is null)
            return;
        Show(PrimaryCurrency, cost.GetCurrency(0));
        Show(SecondaryCurrency, cost.GetCurrency(1));
    }

    public void DisableCurrencyValues() => SetCurrency(new PurchaseCost());

    /// A price that isn't asked is hidden.
    static void Show(Price? price, Currency? currency)
    {
        price?.Owner.Active = currency != null;
        if (price is null || currency is null)
            return;
        price.Icon = Utility.GetCurrencySprite(currency.CType);
        price.Amount = Utility.Amount(currency.getValue);
    }
}
