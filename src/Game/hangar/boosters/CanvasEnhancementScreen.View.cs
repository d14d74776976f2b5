/*
 * Builds the booster screen: a carousel of cards above a panel that describes one of them and
 * sells it. The template adds a card for each booster found in the static data, in the order that
 * ListConsumableSolt keeps. An index into that list is also a place in the carousel, through
 * PlaceOf and Nearest. UpdateScrollData moves the carousel to currentIndex, and OnShowSelectedItem
 * writes that booster's texts and price.
 */
namespace Kestrova;

[Templates]
partial class CanvasEnhancementScreen
{
    const float CardWidth = 320, CardHeight = 420, Gap = 24;

    ScrollView cards = null!;
    bool isPlaced;
    Text m_ItemName = null!, m_ItemDescription = null!;
    Button m_PurchaseButton = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasEnhancementScreen>(s => s.Title = "Label_Boosters");
        o.Screen();
        o.Shade(Look.Void.Alpha(.6f), Look.Void.Alpha(.6f)).Fill();
        var page = o.Page();
        // The padding is (1920 - 320) / 2 = 800 on either side, which puts the first card in the
        // middle at offset 0 and lets the last one get there too.
        var row = page.Box("Cards").Left(0).Right(0).Top(168).Height(CardHeight).Carousel(Gap, snaps: true)
            .Pad((1920 - CardWidth) / 2, 0);
        it.cards = row.Scroll();
        foreach (var type in GiftStaticData.boosterGifts)
            if (StaticDataFinder.GetGift($"{type}") is { } gift)
                it.AddCard(row, gift);

        var panel = page.Panel().Bottom(Look.Margin).Width(900);
        it.m_ItemName = panel.Text("", Font.Name, align: Align.Centre).Named("Name");
        it.m_ItemDescription = panel.Paragraph("", Look.Text, Align.Centre);
        it.m_PurchaseButton = panel.Button("Label_Buy", kind: ButtonKind.Main, key: Key.B).Named("Buy").Height(72);
        it.m_PurchaseButton.Clicked = it.UpgradeSelectedItem;
    });

    void AddCard(SceneObject row, GiftStaticData gift)
    {
        // Taken before the card is added, so the first card gets 0. The click handler keeps this
        // number, so cards must not be reordered later.
        var index = ListConsumableSolt.Count;
        var card = EnhancementSlotButton.Build(row, gift).Size(CardWidth, CardHeight);
        card.Get<Button>()!.Clicked = () => cards.GlideTo(PlaceOf(index));
        ListConsumableSolt.Add(card);
    }

    /// <summary>
    /// A step is a card and its gap, 320 + 24 = 344, so card 2 lies at 688. Nearest turns this
    /// round: an offset of 600 is 1.74 steps and gives card 2.
    /// </summary>
    static Vector2 PlaceOf(int index) => new(index * (CardWidth + Gap), 0);
    int Nearest => (int)MathF.Round(cards.Offset.X / PlaceOf(1).X);

    void UpdateScrollData()
    {
        cards.Offset = PlaceOf(currentIndex);
        isPlaced = true;
    }

    void OnShowSelectedItem()
    {
        // Covers an empty list too, where even index 0 has no card.
        if (currentIndex >= ListConsumableSolt.Count)
            return;
        for (var i = 0; i < ListConsumableSolt.Count; i++)
            ListConsumableSolt[i].Get<Button>()!.IsChosen = i == currentIndex;
        var attribute = EnhancementSlotButton.AttributeOf(CurrentGiftItem);
        (m_ItemName.Value, m_ItemDescription.Value) = (attribute?.nameKey ?? "", attribute?.descriptionKey ?? "");
        // Only the first currency counts. Without one the button can't be used and its price is
        // cleared, so that the last booster's price doesn't stay.
        var price = CurrentGiftItem.price.GetCurrency(0);
        m_PurchaseButton.Usable = price != null;
        m_PurchaseButton.Price = price is null ? null : (Utility.GetCurrencySprite(price.CType), Utility.Amount(price.getValue));
    }
}
