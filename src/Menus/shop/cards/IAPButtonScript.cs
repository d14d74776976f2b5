namespace Kestrova;

/// A card of the shop: a pack, what is in it, and its price. Who can't pay is led to what he lacks.
sealed class IAPButtonScript : Component, IStoreCard
{
    public const float Width = 351, Height = 396;
    const float Field = 166, Price = 60;

    Button buy = null!;

    public ContentBundleStaticData Bundle { get; private set; } = null!;

    /// Larger packs have larger piles.
    public static IAPButtonScript Build(SceneObject place, ContentBundleStaticData bundle, int size, Action ended) =>
        place.Panel().Named(bundle.pk).Size(Width, Height).Add<IAPButtonScript>(it =>
        {
            it.Bundle = bundle;
            it.Build(size, ended);
            it.Refresh();
        });

    void Build(int size, Action ended)
    {
        var field = Owner.Box("Field").Free().Left(2).Right(2).Top(2).Height(Field);
        field.Goods(Bundle, size: size);
        Stamp.Show(field, Stamp.Of(Bundle));
        Owner.Box("Below").Height(Field - Look.Padding);
        Owner.Text(Bundle.displayNameKey, Font.PanelTitle).Named("Name");
        var contents = Owner.Row(20).Named("Contents");
        foreach (var item in Bundle.items)
            contents.Price(item.Icon(), item.Amount(), Font.Label);
        if (Bundle.items is [{ } only] && only.amount > only._amount)
            contents.Price("", only.OrgAmount, Font.Label).IsOld = true;
        Owner.Gap();
        if (OfferTime.Runs(Bundle))
            OfferTime.Show(Owner, Bundle, ended);
        else if (Bundle.IsOnDiscount && Bundle.GetPurcahaseCountLeft > 0)
            Owner.Text(LocalizationPlatform.GetTranslatedText("Key_PurchasesRemaining").Fill($"{Bundle.GetPurcahaseCountLeft}"), Font.Small, Look.Text2);
        buy = Owner.Button("").Named("Buy_" + Bundle.pk).Height(Price);
        (buy.Frame, buy.Clicked) = (Owner, () => D_Panel_ConfirmPurchase.Buy(Bundle));
    }

    public void Refresh()
    {
        var (currency, price) = (Bundle.GetCurrencyType(), (int)Bundle.price);
        if (Bundle.isBundleAlreadyPurchase)
        {
            (buy.Label, buy.Price, buy.Usable) = ("Label_Owned", null, false);
            return;
        }
        buy.Price = (Utility.GetCurrencySprite(currency), Utility.Amount(price));
        buy.IsTooDear = !PersistentDataManager.CanPurchase(currency, price);
    }

    /// Somebody has led the player here.
    public void Mark()
    {
        Owner.Get<Plate>()!.Colour = Look.Amber;
        Owner.GetAbove<ScrollView>()?.Reveal(Owner.Get<Rectangle>()!);
    }
}
