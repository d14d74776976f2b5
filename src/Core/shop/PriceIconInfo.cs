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

    /// Sets the currency and its icon, but not the amount's text.
    public void SetCurrencyIcon(Currency currency)
    {
        (GetCurrency, Owner.Active) = (currency, true);
        SetIcon(currency.CType);
    }

    /// Types that aren't currencies have no icon.
    public void SetIcon(CurrencyType type) => Label.Icon = Utility.GetCurrencySprite(type);

    /// Shows a price, and hides an amount of 0.
    public void ShowPayable(Currency? currency)
    {
        if (currency is { getValue: > 0 })
            SetCurrencyPrice(currency);
        else
            Owner.Active = false;
    }
}
