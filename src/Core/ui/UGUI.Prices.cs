namespace Kestrova;

/// Prices in one place or two.
public static partial class UGUI
{
    /// The first currency; nothing to pay is hidden.
    public static void SetCurrency(PurchaseCost? cost, PriceIconInfo primary)
    {
        if (cost?.IsActive() == true)
            primary.ShowPayable(cost.GetCurrency(0));
    }

    /// Each currency in its own place. Without the first place the first currency takes the second.
    public static void SetCurrency(PurchaseCost? cost, PriceIconInfo? primary, PriceIconInfo? secondary)
    {
        if (cost?.IsActive() != true)
            return;
        primary?.ShowPayable(cost.GetCurrency(0));
        secondary?.ShowPayable(cost.GetCurrency(primary is null ? 0 : 1));
    }
}
