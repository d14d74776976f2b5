namespace Kestrova;

/// <summary>The label that shows a price on the screen. It remembers the currency and the amount.</summary>
public sealed class PriceIconInfo : Component
{
    public IconAmount Label = null!;

    public Currency? GetCurrency { get; private set; }
    public int GetCost => GetCurrency?.getValue ?? 0;
    public CurrencyType GetCurrType => GetCurrency?.CType ?? CurrencyType.Max;

    public static PriceIconInfo Build(SceneObject o, Font? font = null)
    {
        var label = o.IconAmount("", "", font);
        return label.Owner.Add<PriceIconInfo>(info => info.Label = label);
    }

    public void SetCurrencyPrice(Currency currency)
    {
        SetCurrencyIcon(currency);
        Label.Amount = Utility.FormatAmount(currency.getValue);
    }

    /// <summary>Sets the currency and its icon, but not the amount's text.</summary>
    public void SetCurrencyIcon(Currency currency)
    {
        GetCurrency = currency;
        Owner.Active = true;
        SetIcon(currency.CType);
    }

    /// <summary>Types that aren't currencies have no icon.</summary>
    public void SetIcon(CurrencyType type) => Label.Icon = Utility.GetCurrencySprite(type);

    /// <summary>Shows a price, and hides an amount of 0.</summary>
    public void ShowPayable(Currency? currency)
    {
        if (currency is { getValue: > 0 })
            SetCurrencyPrice(currency);
        else
            Owner.Active = false;
    }
}
