namespace Kestrova;

/// A card of the shop: a pack, what is in it, and its price. Players who can't pay are led to what they lack.
sealed class IAPButtonScript : Component, IStoreCard
{
    public const float Width = 351, Height = 396, Field = 166, Price = 60;

    /// Sizes for a shelf with only one row of cards.
    public const float TallHeight = 2 * Height + Look.Gap, TallField = 440;

    Button buy = null!;

    public ContentBundleStaticData Bundle { get; private set; } = null!;

    /// Larger packs have larger piles.
    public static IAPButtonScript Build(SceneObject place, ContentBundleStaticData bundle, int size, bool isTall, Action ended) =>
        place.Panel().Named(bundle.pk).Size(Width, isTall ? TallHeight : Height).Add<IAPButtonScript>(it =>
        {
            it.Bundle = bundle;
            it.Build(size, isTall, ended);
            it.Refresh();
        });

    void Build(int size, bool isTall, Action ended)
    {
        var field = Owner.Field(isTall ? TallField : Field);
        field.Goods(Bundle, size: size);
        Stamp.Show(field, Stamp.Of(Bundle));
        if (OfferTime.Runs(Bundle))
        {
            field.Shade(Look.Panel.Alpha(0), Look.Panel).Left(0).Right(0).Bottom(0).Height(72);
            OfferTime.Show(field, Bundle, ended).Left(22).Bottom(4);
        }
        Owner.Get<ColumnLayout>()!.Gap = 12;
        var words = Owner.Column(4).Named("Words");
        words.Text(Bundle.displayNameKey, Font.PanelTitle).Named("Name");
        words.Contents(Bundle, 20, Font.Label);
        words.PurchasesLeft(Bundle);
        Owner.Gap();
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
