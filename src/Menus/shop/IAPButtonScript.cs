namespace Kestrova;

/// A card of the shop: a pack, what is in it, and its price. Who can't pay is led to what he lacks.
static class IAPButtonScript
{
    public const float Width = 345, Height = 396;
    const float Field = 166, Price = 60;

    public static void Build(SceneObject cards, ContentBundleStaticData bundle, int size)
    {
        var card = cards.Panel().Named(bundle.pk);
        var goods = bundle.items.ConvertAll(item => (Icon: item.Icon(), Text: item.Amount()));
        var field = card.Box("Field").Free().Left(2).Right(2).Top(2).Height(Field);
        field.Pile(bundle, size);
        if (bundle.IsOnDiscount && bundle.DiscountText != "")
            card.Badge(bundle.DiscountText);

        card.Box("Below").Height(Field - Look.Padding);
        card.Text(bundle.displayNameKey, Font.PanelTitle).Named("Name");
        var contents = card.Row(20).Named("Contents");
        foreach (var (icon, text) in goods)
            contents.Price(icon, text, Font.Label);
        card.Gap();
        ShowPrice(card, bundle);
    }

    static void ShowPrice(SceneObject card, ContentBundleStaticData bundle)
    {
        var (currency, price) = (bundle.GetCurrencyType(), (int)bundle.price);
        var buy = card.Button("").Named("Buy_" + bundle.pk).Height(Price);
        if (bundle.isBundleAlreadyPurchase)
        {
            (buy.Label, buy.Usable) = ("Label_Owned", false);
            return;
        }
        buy.Price = (Utility.GetCurrencySprite(currency), Utility.Amount(price));
        buy.IsTooDear = !PersistentDataManager.CanPurchase(currency, price);
        buy.Clicked = () => MessageManagerScript.IAPTransactionEvent(bundle.pk);
    }
}
