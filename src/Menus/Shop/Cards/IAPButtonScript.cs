namespace Kestrova;

/// <summary>A card of the shop: a pack, what is in it, and its price. Players who can't pay are led to what they lack.</summary>
sealed class IAPButtonScript : Component, IStoreCard
{
    public const float Width = 351;
    public const float Height = 396;
    public const float PictureHeight = 166;
    public const float PriceHeight = 60;

    /// <summary>The height of cards on a shelf with only one row.</summary>
    public const float TallHeight = 2 * Height + Look.Gap;

    /// <summary>The height of the picture on such a tall card.</summary>
    public const float TallPictureHeight = 440;

    Button buyButton = null!;

    public ContentBundleStaticData Bundle { get; private set; } = null!;

    /// <summary>Builds a card. The pile in its picture grows with <paramref name="pileSizeIndex"/>.</summary>
    public static IAPButtonScript Build(SceneObject parent, ContentBundleStaticData bundle, int pileSizeIndex, bool isTall, Action onOfferEnded) =>
        parent.Panel().Named(bundle.pk).Size(Width, isTall ? TallHeight : Height).Add<IAPButtonScript>(card =>
        {
            card.Bundle = bundle;
            card.Build(pileSizeIndex, isTall, onOfferEnded);
            card.Refresh();
        });

    void Build(int pileSizeIndex, bool isTall, Action onOfferEnded)
    {
        var pictureArea = Owner.PictureArea(isTall ? TallPictureHeight : PictureHeight);
        pictureArea.Goods(Bundle, pileSizeIndex: pileSizeIndex);
        Stamp.Show(pictureArea, Stamp.GetText(Bundle));
        if (OfferTime.UpdateAndCheckRunning(Bundle))
        {
            pictureArea.Gradient(Look.Panel.Alpha(0), Look.Panel).Left(0).Right(0).Bottom(0).Height(72);
            OfferTime.Show(pictureArea, Bundle, onOfferEnded).Left(22).Bottom(4);
        }

        Owner.Get<ColumnLayout>()!.Gap = 12;
        var words = Owner.Column(4).Named("Words");
        words.Text(Bundle.displayNameKey, Font.PanelTitle).Named("Name");
        words.Contents(Bundle, gap: 20, Font.Label);
        words.PurchasesLeft(Bundle);
        Owner.FlexibleSpace();
        buyButton = Owner.Button("").Named("Buy_" + Bundle.pk).Height(PriceHeight);
        buyButton.FocusArea = Owner;
        buyButton.Clicked = () => D_Panel_ConfirmPurchase.Buy(Bundle);
    }

    public void Refresh()
    {
        if (Bundle.isBundleAlreadyPurchase)
        {
            buyButton.Label = "Label_Owned";
            buyButton.IconAndAmount = null;
            buyButton.Usable = false;
            return;
        }

        buyButton.ShowPrice(Bundle.GetCurrencyType(), (int)Bundle.price);
    }

    /// <summary>Highlights the card that the player was led to, and scrolls to it.</summary>
    public void Highlight()
    {
        Owner.Get<Plate>()!.Colour = Look.Amber;
        Owner.GetAbove<ScrollView>()?.Reveal(Owner.Get<Rectangle>()!);
    }
}
