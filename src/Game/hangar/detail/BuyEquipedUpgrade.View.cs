namespace Kestrova;

partial class BuyEquipedUpgrade
{
    Text m_LevelText = null!, m_RatingTextMin = null!, m_RatingTextMax = null!, notice = null!;
    SceneObject stats = null!, ButtoneContainer = null!, m_equippedText = null!, orPrice = null!;
    Price SecondaryCurrency = null!;
    Button m_BuyButton = null!, m_EquippedButton = null!, UpgradeAllBtn = null!;
    LevelUpgradeButtonScript m_UpgradeButton = null!;

    /// Fills its panel.
    public void Build()
    {
        (trans, alphaOn, delayOn) = (PanelTransition.ALPHA, 1, Look.PopupIn);
        var head = Owner.Row(10).Named("Head");
        m_LevelText = head.Text("", Font.PanelTitle).Named("Level").Grow();
        head.Icon("star", 24, Look.Amber);
        m_RatingTextMin = head.Text("", Font.Value).Named("Rating");
        m_RatingTextMax = head.Text("", Font.Label, Look.Good).Named("NextRating");
        Owner.Rule();
        stats = Owner.Column(26).Named("Stats");
        Owner.Gap();
        notice = Owner.Paragraph("", Look.Text).Named("Notice");
        BuildButtons(ButtoneContainer = Owner.Column(12).Named("Buttons"));
    }

    void BuildButtons(SceneObject o)
    {
        m_equippedText = o.Fact("check", "Label_Equipped", Look.Good, colour: Look.Good).Owner.Parent!;
        orPrice = o.Row(12).Named("Or");
        orPrice.Gap();
        orPrice.Text("Label_Or", colour: Look.Text2);
        SecondaryCurrency = orPrice.Price("gold", "");
        orPrice.Gap();
        m_BuyButton = Button("Label_Unlock", "lock", ButtonKind.Main, Key.B, onBuyBtnClick);
        m_EquippedButton = Button("Label_Equip", "loadout", ButtonKind.Main, Key.E, OnEqupippedBtnClick);
        m_UpgradeButton = Button("Label_Upgrade", "upgrade", ButtonKind.Main, Key.U, null).Owner.Add<LevelUpgradeButtonScript>();
        UpgradeAllBtn = Button("", null, ButtonKind.Normal, Key.F, OnclickFullUpgrade);

        Button Button(string label, string? icon, ButtonKind kind, Key key, Action? click)
        {
            var button = o.Button(label, icon, kind, key).Height(kind == ButtonKind.Main ? 72 : 60);
            button.Clicked = click;
            return button;
        }
    }

    void UpdateStatBars(GearStaticData gear)
    {
        stats.Show(Stats);
        var isTop = gear.IsOwned && gear.IsFullyUpgraded;
        m_LevelText.Value = LocalizationPlatform.GetTranslatedText("Label_LevelOf")
            .Fill($"{Math.Max(0, gear.CurrentUpgradeLevel) + 1}", $"{gear.MaxUpgrade + 1}");
        m_RatingTextMin.Value = GearTexts.Number(gear.CurrentRating);
        m_RatingTextMax.Value = isTop ? "" : LocalizationPlatform.GetTranslatedText("L_RatingMaxVal").Fill(GearTexts.Number(gear.NextRating));
        UpgradeAllBtn.Owner.Active = gear.IsOwned && !isTop;
        if (!UpgradeAllBtn.Owner.Active)
            return;
        var price = FullUpgradePrice.Of(gear);
        UpgradeAllBtn.Label = LocalizationPlatform.GetTranslatedText("Label_ToLevel").Fill($"{gear.MaxUpgrade + 1}");
        UpgradeAllBtn.Price = (Utility.GetCurrencySprite(price.CType), Utility.Amount(price.getValue));
        UpgradeAllBtn.IsTooDear = !PersistentDataManager.CanPurchase(price.CType, price.getValue);
    }

    void SetCurrency(PurchaseCost cost)
    {
        var prices = cost.GetCurrencyList.FindAll(price => price.getValue > 0);
        if (prices.Count > 0)
            m_BuyButton.Price = (Utility.GetCurrencySprite(prices[0].CType), Utility.Amount(prices[0].getValue));
        orPrice.Active = prices.Count > 1;
        if (orPrice.Active)
            (SecondaryCurrency.Icon, SecondaryCurrency.Amount) = (Utility.GetCurrencySprite(prices[1].CType), Utility.Amount(prices[1].getValue));
    }
}
