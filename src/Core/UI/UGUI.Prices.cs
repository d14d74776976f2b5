namespace Kestrova;

/// <summary>Prices in one or two currencies.</summary>
public static partial class UGUI
{
    /// <summary>Shows the first currency. An amount of 0 is hidden.</summary>
    public static void SetCurrency(PurchaseCost? cost, PriceIconInfo primary)
    {
        if (cost?.IsActive() == true)
            primary.ShowPayable(cost.GetCurrency(0));
    }

    /// <summary>Shows each currency in its own place. Without <paramref name="primary"/>, the first currency takes the place of <paramref name="secondary"/>.</summary>
    public static void SetCurrency(PurchaseCost? cost, PriceIconInfo? primary, PriceIconInfo? secondary)
    {
        if (cost?.IsActive() != true)
            return;

        primary?.ShowPayable(cost.GetCurrency(0));
        secondary?.ShowPayable(cost.GetCurrency(primary is null ? 0 : 1));
    }
}
