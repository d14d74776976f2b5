/*
 * Lays out the detail panel shared by drones and weapons, and writes the numbers of the shown item
 * into it. Build makes the heading, the statistics, a notice and the buttons, and must run before
 * UpdateStatBars, which fills those fields. The buttons call handlers that live in the class's
 * other part or in a derived class, such as RudidLeftPanel.
 */
namespace Kestrova;

partial class BuyEquipedUpgrade
{
    Text m_LevelText = null!, m_RatingTextMin = null!, m_RatingTextMax = null!, notice = null!;
    /// <summary>
    /// Open to derived classes, which can add to the heading once Build has made it.
    /// </summary>
    protected SceneObject head = null!;
    SceneObject stats = null!, ButtoneContainer = null!;
    RightPanelBase right = null!;
    Button UpgradeAllBtn = null!;
    LevelUpgradeButtonScript m_UpgradeButton = null!;

    /// Fills its panel.
    public virtual void Build()
    {
        (trans, alphaOn, delayOn) = (PanelTransition.ALPHA, 1, Look.PopupIn);
        head = Owner.Row(10);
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
        right = RightPanelBase.Build(o, onBuyBtnClick, OnEqupippedBtnClick);
        m_UpgradeButton = o.Button("Label_Upgrade", "upgrade", ButtonKind.Main, Key.U).Height(72).Owner
            .Add<LevelUpgradeButtonScript>();
        (UpgradeAllBtn = o.Button("", key: Key.F).Height(60)).Clicked = OnclickFullUpgrade;
    }

    void UpdateStatBars(GearStaticData gear)
    {
        stats.Show(Stats);
        // Top needs ownership as well, so an item that is only on sale still shows its next
        // rating.
        var isTop = gear.IsOwned && gear.IsFullyUpgraded;
        // Levels count from 0 inside and from 1 on screen: level 2 with a MaxUpgrade of 9 reads as
        // 3 and 10. A negative level is raised to 0 first and reads as 1.
        m_LevelText.Value = LocalizationPlatform.GetTranslatedText("Label_LevelOf")
            .Fill($"{Math.Max(0, gear.CurrentUpgradeLevel) + 1}", $"{gear.MaxUpgrade + 1}");
        m_RatingTextMin.Value = GearTexts.Number(gear.CurrentRating);
        m_RatingTextMax.Value = isTop ? ""
            : LocalizationPlatform.GetTranslatedText("L_RatingMaxVal").Fill(GearTexts.Number(gear.NextRating));
        UpgradeAllBtn.Owner.Active = gear.IsOwned && !isTop;
        // The price of a full upgrade is worked out only while the button is in sight, that is,
        // for an owned item with levels left.
        if (!UpgradeAllBtn.Owner.Active)
            return;
        var price = FullUpgradePrice.Of(gear);
        UpgradeAllBtn.Label = LocalizationPlatform.GetTranslatedText("Label_ToLevel").Fill($"{gear.MaxUpgrade + 1}");
        UpgradeAllBtn.Price = (Utility.GetCurrencySprite(price.CType), Utility.Amount(price.getValue));
        // This marks the price but leaves the button usable, so the click still reaches
        // OnclickFullUpgrade.
        UpgradeAllBtn.IsTooDear = !PersistentDataManager.CanPurchase(price.CType, price.getValue);
    }
}
