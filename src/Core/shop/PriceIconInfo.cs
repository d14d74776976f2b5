namespace Kestrova;

/// A price label that knows what it asks for.
public sealed class PriceIconInfo : Component
{
    public Price Label = null!;

    public Currency? GetCurrency { get; private set; }
    public int GetCost => GetCurrency?.getValue ?? 0;
    public CurrencyType GetCurrType => GetCurrency?.CType ?? CurrencyType.Max;

    public static PriceIconInfo Build(SceneObject o, Font? font = null)
    {
        var label = o.Price("", "", font);
        return label.Owner.Add<PriceIconInfo>(it => it.Label = label);
    }

    /// What is no currency has no icon.
    public void SetCurrencyPrice(Currency currency)
    {
        (GetCurrency, Owner.Active) = (currency, true);
        (Label.Icon, Label.Amount) = (Utility.GetCurrencySprite(currency.CType), Utility.Amount(currency.getValue));
    }
}
