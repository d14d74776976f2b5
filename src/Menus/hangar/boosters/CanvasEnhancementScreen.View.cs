namespace Kestrova;

[Templates]
partial class CanvasEnhancementScreen
{
    const float CardWidth = 288, CardHeight = 224, Gap = 16;

    ScrollView cards = null!;
    bool isPlaced;
    int focused = -1;
    Image m_ItemIcon = null!;
    Text m_ItemName = null!, m_ItemDescription = null!;
    StatSlotScript held = null!;
    Button m_PurchaseButton = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasEnhancementScreen>(s => s.Title = "Label_Hangar");
        var page = o.HangarPage();
        var tabs = page.HangarTabs(BackToHangar, null);
        tabs.Chosen = tabs.Owner.Children.Count - 1;

        var row = page.Box("Cards").Left(0).Right(0).Bottom(Look.Margin - Gap).Height(CardHeight + 2 * Gap)
            .Carousel(Gap, snaps: true).Pad((1920 - CardWidth) / 2, Gap);
        it.cards = row.Scroll();
        foreach (var type in GiftStaticData.boosterGifts)
            if (StaticDataFinder.GetGift($"{type}") is { } gift)
                it.AddCard(row, gift);
        it.BuildDetails(page.Panel().AtRight());
    });

    void AddCard(SceneObject row, GiftStaticData gift)
    {
        var index = ListConsumableSolt.Count;
        var card = EnhancementSlotButton.Build(row, gift).Size(CardWidth, CardHeight);
        card.Get<Button>()!.Clicked = () => CenterToItem(index);
        ListConsumableSolt.Add(card);
    }

    void BuildDetails(SceneObject panel)
    {
        m_ItemName = panel.PanelHead().Text("", Font.PanelTitle).Named("Name").Grow();
        m_ItemIcon = panel.Plate(PlateKind.Field).Height(232).Owner.Box("Icon").Size(160, 160).Add<Image>();
        m_ItemDescription = panel.Column().Height(96).Paragraph("", Look.Text);
        held = StatSlotScript.Build(panel);
        panel.Rule();
        (m_PurchaseButton = panel.Button("Label_Buy", kind: ButtonKind.Main, key: Key.B).Named("Buy").Height(72)).Clicked =
            UpgradeSelectedItem;
    }

    static Vector2 PlaceOf(int index) => new(index * (CardWidth + Gap), 0);

    void UpdateScrollData()
    {
        cards.Offset = PlaceOf(currentIndex);
        isPlaced = true;
    }

    /// The card that gets the keyboard is chosen, and so is the one that the row was dragged or wheeled towards.
    protected override void OnFrame()
    {
        var before = focused;
        focused = ListConsumableSolt.FindIndex(card => card.IsFocused);
        var away = cards.Offset.X / PlaceOf(1).X - currentIndex;
        if (focused != before && focused >= 0)
            CenterToItem(focused);
        else if (isPlaced && !cards.IsMoving && !Game.Current.Input.IsHeld(Key.MouseLeft) && MathF.Abs(away) > .01f)
            CenterToItem(currentIndex + Math.Sign(away) * Math.Max(1, (int)MathF.Round(MathF.Abs(away))));
    }

    void OnShowSelectedItem()
    {
        if (currentIndex >= ListConsumableSolt.Count)
            return;
        for (var i = 0; i < ListConsumableSolt.Count; i++)
            ListConsumableSolt[i].Get<Button>()!.IsChosen = i == currentIndex;
        var attribute = EnhancementSlotButton.AttributeOf(CurrentGiftItem);
        (m_ItemName.Value, m_ItemDescription.Value) = (attribute?.nameKey ?? "", attribute?.descriptionKey ?? "");
        m_ItemIcon.Picture = Resources.Picture($"DailyRewardIcon/{attribute?.spriteName}");
        held.PopulateSlot("Label_InStock", $"{PersistentDataManager.GetNumGifts(CurrentGiftItem.pk)}");
        var price = CurrentGiftItem.price.GetCurrency(0);
        m_PurchaseButton.Owner.Active = price?.getValue > 0;
        m_PurchaseButton.Price = price is null ? null : (Utility.GetCurrencySprite(price.CType), Utility.Amount(price.getValue));
    }
}
