namespace Kestrova;

[InitializedAtStart]
partial class CanvasEnhancementScreen
{
    const float CardHeight = 240;
    const float Gap = 16;

    int focusedIndex = -1;
    Image m_ItemIcon = null!;
    Text m_ItemName = null!;
    Text m_ItemDescription = null!;
    StatSlotScript ownedSlot = null!;
    Button m_PurchaseButton = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<CanvasEnhancementScreen>(s => s.Title = "Label_Hangar");
        var page = o.HangarPage();
        var tabs = page.HangarTabs(BackToHangar, openBoosters: null);
        tabs.Chosen = tabs.Owner.Children.Count - 1;
        var row = page.Row(Gap, Align.Stretch).Even().Left(Look.Margin).Right(Look.Margin).Bottom(Look.Margin).Height(CardHeight).Named("Cards");
        foreach (var gift in BoosterOffer.Available)
            screen.AddCard(row, gift);

        screen.BuildDetails(page.Panel().AtRight());
    });

    void AddCard(SceneObject row, GiftStaticData gift)
    {
        var card = EnhancementSlotButton.Build(row, gift);
        var index = ListConsumableSolt.Count;
        card.Get<Button>()!.Clicked = () => Choose(index);
        ListConsumableSolt.Add(card);
    }

    void BuildDetails(SceneObject panel)
    {
        m_ItemName = panel.PanelHead().Text("", Font.PanelTitle).Named("Name").Grow();
        m_ItemIcon = panel.Plate(PlateKind.Field).Height(232).Owner.Box("Icon").Size(160, 160).Add<Image>();
        m_ItemDescription = panel.Column().Height(96).Paragraph("", Look.PrimaryText);
        ownedSlot = StatSlotScript.Build(panel);
        panel.Hairline();
        m_PurchaseButton = panel.Button("Label_Buy", kind: ButtonKind.Main, key: Key.B).Named("Buy").Height(72);
        m_PurchaseButton.Clicked = UpgradeSelectedItem;   // buys one more
    }

    /// <summary>Chooses the card that has just got the keyboard's focus.</summary>
    protected override void OnFrame()
    {
        var before = focusedIndex;
        focusedIndex = ListConsumableSolt.FindIndex(card => card.IsFocused);
        if (focusedIndex != before && focusedIndex >= 0)
            Choose(focusedIndex);
    }

    void OnShowSelectedItem()
    {
        if (currentIndex >= ListConsumableSolt.Count)
            return;

        for (var i = 0; i < ListConsumableSolt.Count; i++)
            ListConsumableSolt[i].Get<Button>()!.IsChosen = i == currentIndex;

        var displayInfo = EnhancementSlotButton.FindDisplayInfo(CurrentGiftItem);
        m_ItemName.Value = displayInfo?.nameKey ?? "";
        m_ItemDescription.Value = displayInfo?.descriptionKey ?? "";
        m_ItemIcon.Picture = Resources.Picture($"DailyRewardIcon/{displayInfo?.spriteName}");
        ownedSlot.PopulateSlot("Label_InStock", $"{PersistentDataManager.GetNumGifts(CurrentGiftItem.pk)}");
        var price = CurrentGiftItem.price.GetCurrency(index: 0);
        m_PurchaseButton.Owner.Active = price?.getValue > 0;
        if (price != null)
            m_PurchaseButton.ShowPrice(price.CType, price.getValue);
    }
}
