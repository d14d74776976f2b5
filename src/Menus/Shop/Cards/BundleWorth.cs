namespace Kestrova;

/// <summary>What a pack saves: its price beside what its contents cost one by one today.</summary>
public static class BundleWorth
{
    const int MinSavingPercent = 5;

    /// <summary>What the contents cost alone, in the money that the pack is paid with; 0 where the shop sells nothing of it alone.</summary>
    public static int GetWorth(this ContentBundleStaticData bundle) =>
        bundle.items.Sum(item => item.GetWorth(bundle.GetCurrencyType(), bundle));

    /// <summary>What a pack saves, in percent; 0 for less than <see cref="MinSavingPercent"/>.</summary>
    public static int GetSavingPercent(this ContentBundleStaticData bundle)
    {
        var worth = bundle.GetWorth();
        if (worth <= 0)
            return 0;

        var percent = (int)MathF.Round(100 * (1 - bundle.price / worth));
        return percent >= MinSavingPercent ? percent : 0;
    }

    /// <summary>What an item costs alone, in this money.</summary>
    public static int GetWorth(this ContentBundleItemStaticData item, CurrencyType currency, ContentBundleStaticData? pack = null)
    {
        var price = item.Gear()?.price ?? item.gift?.price;
        if (price is null)
            return GetSmallPackPrice(item, currency, pack);

        var priceCurrency = price.HasCurrency(currency) ? currency : price.GetCurrencyType(0);
        var count = item.gift is null ? 1 : item.amount;
        return ConvertCurrency(count * price.GetCurrencyValue(priceCurrency), priceCurrency, currency);
    }

    /// <summary>Money and energy cost what the smallest pack of them asks.</summary>
    static int GetSmallPackPrice(ContentBundleItemStaticData item, CurrencyType currency, ContentBundleStaticData? pack)
    {
        var smallest = StaticDataFinder.GetAllContentBundles()
            .Where(bundle => bundle.IsShown && bundle.GetCurrencyType() != CurrencyType.Max)   // Max: for real money
            .Where(bundle => bundle.items.Count == 1 && bundle.items[0].type == item.type)
            .MinBy(bundle => bundle.items[0].Units());
        if (smallest is null || smallest == pack)   // a pack isn't compared with itself
            return 0;

        var price = smallest.GetOrignalPrice * item.Units() / smallest.items[0].Units();
        return ConvertCurrency((int)price, smallest.GetCurrencyType(), currency);
    }

    /// <summary>Converts cash into gold or back, at the rate of the shop's best pack. 0 for other pairs.</summary>
    static int ConvertCurrency(int amount, CurrencyType from, CurrencyType to)
    {
        var rate = HVGameVariable.Instance.GetCashForGold(PersistentDataManager.GetPlayerLevel());
        return (from, to) switch
        {
            _ when from == to => amount,
            (CurrencyType.Standard, CurrencyType.Premium) => amount / rate,
            (CurrencyType.Premium, CurrencyType.Standard) => amount * rate,
            _ => 0,
        };
    }
}
