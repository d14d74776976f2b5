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

    public void SetCurrencyPrice(Currency currency)
    {
        SetCurrencyIcon(currency);
        Label.Amount = Utility.Amount(currency.getValue);
    }

    /// Without the amount.
    public void SetCurrencyIcon(Currency currency)
    {
        (GetCurrency, Owner.Active) = (currency, true);
        SetIcon(currency.CType);
    }

    /// What is no currency has no icon.
    public void SetIcon(CurrencyType type) => Label.Icon = Utility.GetCurrencySprite(type);

    /// Hides what costs nothing.
    public void ShowPayable(Currency? currency)
    {
        if (currency is { getValue: > 0 })
            SetCurrencyPrice(currency);
        else
            Owner.Active = false;
    }
}
