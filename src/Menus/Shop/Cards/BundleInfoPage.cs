namespace Kestrova;

/// <summary>The large card of a tab, for a timed offer or else the best pack. It also shows what the pack is worth, and the money that the player keeps.</summary>
sealed class BundleInfoPage : Component, IStoreCard
{
    public const float Width = 698;
    const float PictureHeight = 440;
    const float PictureHeightWithRecommendation = 350;

    Button buyButton = null!;
    Text balanceNote = null!;

    public ContentBundleStaticData Bundle { get; private set; } = null!;

    public static BundleInfoPage Build(SceneObject parent, ContentBundleStaticData bundle, Action onOfferEnded) =>
        parent.Panel().Named(bundle.pk).Pad(32, 0, 32, 24).Add<BundleInfoPage>(page =>
        {
            page.Bundle = bundle;
            page.Build(onOfferEnded);
            page.Refresh();
        });

    void Build(Action onOfferEnded)
    {
        var recommendation = OfferRecommendation.FindForBundle(Bundle.pk);
        var pictureArea = Owner.PictureArea(recommendation is null ? PictureHeight : PictureHeightWithRecommendation);
        pictureArea.Goods(Bundle, pileSizeIndex: 2, scale: 2);
        pictureArea.Gradient(Look.Panel.Alpha(0), Look.Panel).Left(0).Right(0).Bottom(0).Height(90);
        var saving = Bundle.GetSavingPercent();
        Stamp.Show(pictureArea, saving > 0 ? Stamp.FormatSaving(saving) : Stamp.GetText(Bundle));
        if (OfferTime.UpdateAndCheckRunning(Bundle))
            OfferTime.Show(pictureArea, Bundle, onOfferEnded).Right(24).Top(24);

        Owner.Text(Bundle.displayNameKey, Font.Title).Named("Name");
        recommendation?.AddSpeech(Owner);
        Owner.Contents(Bundle, gap: 28, Font.Emphasis);
        Owner.FlexibleSpace();
        Owner.Hairline();
        BuildPrice(saving > 0);
    }

    void BuildPrice(bool hasSaving)
    {
        var row = Owner.Row(32, Align.Stretch).Height(80);
        if (hasSaving)
        {
            var worth = row.Column(2, justify: Align.Centre).Named("Worth");
            worth.Text("Label_Worth", Font.Small, Look.SecondaryText);
            worth.IconAmount(Utility.GetCurrencySprite(Bundle.GetCurrencyType()), Utility.FormatAmount(Bundle.GetWorth()), Font.PanelTitle).IsStruckThrough = true;
        }

        buyButton = row.Button("Label_Buy", key: Key.B).Named("Buy_" + Bundle.pk).Grow();
        buyButton.Font = Font.PanelTitle;
        buyButton.Clicked = () => D_Panel_ConfirmPurchase.Buy(Bundle);
        var below = Owner.Row();
        below.PurchasesLeft(Bundle);
        below.FlexibleSpace();
        balanceNote = below.Text("", Font.Small, Look.SecondaryText).Named("Keep");
    }

    /// <summary>Red can't be read on amber, so a price that is too high has a plain button.</summary>
    public void Refresh()
    {
        var currency = Bundle.GetCurrencyType();
        var price = (int)Bundle.price;
        var balance = PersistentDataManager.GetCurrencyOwned($"{currency}");
        buyButton.ShowPrice(currency, price);
        buyButton.Kind = buyButton.IsTooExpensive ? ButtonKind.Normal : ButtonKind.Main;
        balanceNote.Value = LocalizationPlatform.FormatText(buyButton.IsTooExpensive ? "Label_Lacking" : "Label_YouKeep",
            Utility.FormatAmount(Math.Abs(balance - price)), Utility.FormatAmount(balance));
        if (Bundle.isBundleAlreadyPurchase)
        {
            buyButton.Label = "Label_Owned";
            buyButton.IconAndAmount = null;
            buyButton.Usable = false;
            balanceNote.Value = "";
        }
    }

    public void Highlight() { }   // it can't be overlooked
}
