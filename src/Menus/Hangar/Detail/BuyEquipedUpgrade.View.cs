/*
 * Lays out the details panel and fills in level, rating, stats and the offer to buy all levels.
 * Build runs once, when the panel is added, and creates the parts from top to bottom, so the order
 * of its calls is the order on screen. Later, Refresh calls UpdateStatBars for the present gear
 * and itself switches the notice, the purchase buttons and the upgrade by one level. Subclasses
 * supply the stats and the reactions to clicks.
 */
namespace Kestrova;

partial class BuyEquipedUpgrade
{
    /// <summary>Fixed, so that the stats don't move when notice and buttons change.</summary>
    const float FootHeight = 200;

    Text m_LevelText = null!;

    /// <summary>The rating at the present level.</summary>
    Text m_RatingTextMin = null!;

    /// <summary>The rating after the next upgrade; for a drone that the player doesn't own, the highest.</summary>
    Text m_RatingTextMax = null!;
    Text notice = null!;
    protected SceneObject head = null!;
    SceneObject RatingObj = null!;
    SceneObject maxedNote = null!;
    SceneObject ButtoneContainer = null!;
    StatList stats = null!;
    RightPanelBase purchaseButtons = null!;
    Button UpgradeAllBtn = null!;
    LevelUpgradeButtonScript m_UpgradeButton = null!;

    /// <summary>Builds the panel: level, rating, stats and buttons.</summary>
    public virtual void Build()
    {
        FadeInWhenShown();
        head = Owner.PanelHead();
        m_LevelText = head.Text("", Font.PanelTitle).Named("Level").Grow();
        RatingObj = head.Row(8);
        RatingObj.Icon("star", 24, Look.Amber);
        m_RatingTextMin = RatingObj.Text("", Font.Emphasis).Named("Rating");
        m_RatingTextMax = RatingObj.Text("", Font.Emphasis).Named("NextRating");
        stats = StatList.Build(Owner, gap: 0).Grow();
        stats.Owner.Pad(0, 14, 0, 0);
        // Called between stats and line, so whatever a subclass adds stands directly below the
        // stats.
        BuildRemark();
        Owner.Hairline();
        var foot = Owner.Column(12, justify: Align.End).Height(FootHeight);
        // Notice and buttons share the foot: Refresh shows the buttons only when the notice is
        // empty.
        notice = foot.Paragraph("", Look.PrimaryText).Named("Notice").Grow();
        ButtoneContainer = foot.Column(12, justify: Align.End).Named("Buttons").Grow();
        BuildButtons(ButtoneContainer);
    }

    /// <summary>Adds a line below the stats, if there is anything to say.</summary>
    protected virtual void BuildRemark() { }

    void BuildButtons(SceneObject o)
    {
        purchaseButtons = RightPanelBase.Build(o, onBuyBtnClick, OnEqupippedBtnClick);
        m_UpgradeButton = o.Button("Label_Upgrade", "upgrade", ButtonKind.Main, Key.U).Height(72).Owner
            .Add<LevelUpgradeButtonScript>();
        UpgradeAllBtn = o.Button("", key: Key.F).Named("AllLevels").Height(60);
        UpgradeAllBtn.Clicked = OnclickFullUpgrade;
        var done = o.Button("Upgrade_Maxed", "star").Height(60);
        // This button has no action and can't be used; it only tells the player that the last
        // level is reached.
        done.Usable = false;
        maxedNote = done.Owner;
    }

    protected virtual void UpdateStatBars(GearStaticData gear)
    {
        stats.Show(Stats);
        // Owned gear shows its level in any case. Gear on sale needs enough levels: with a minimum
        // of 2, one entry in LevelWiseUpgrade leaves the text empty.
        var hasLevels = gear.IsOwned || gear.LevelWiseUpgrade.Count >= MinLevelsToShowLevel;
        var isTop = gear.IsOwned && gear.IsFullyUpgraded;
        // Levels count from 0 but are shown from 1: level 2 with a MaxUpgrade of 9 reads as 3 of
        // 10. Math.Max turns a negative level into the first one.
        m_LevelText.Value = !hasLevels ? "" : LocalizationPlatform.FormatText("Label_LevelOf", $"{Math.Max(0, gear.CurrentUpgradeLevel) + 1}", $"{gear.MaxUpgrade + 1}");
        m_RatingTextMin.Value = GearTexts.FormatNumber(gear.CurrentRating);
        m_RatingTextMax.Value = LocalizationPlatform.FormatText("L_RatingMaxVal", GearTexts.FormatNumber(RatingToCome));
        m_RatingTextMax.Owner.Active = hasLevels && !isTop;
        m_RatingTextMax.Colour = gear.IsOwned ? Look.Good : Look.SecondaryText;
        UpgradeAllBtn.Owner.Active = gear.IsOwned && !isTop;
        maxedNote.Active = isTop;
        // The price is worked out only for a visible button, which means for owned gear below its
        // last level.
        if (!UpgradeAllBtn.Owner.Active)
            return;

        var price = FullUpgradePrice.GetPrice(gear);
        UpgradeAllBtn.Label = LocalizationPlatform.FormatText("Label_ToLevel", $"{gear.MaxUpgrade + 1}");
        UpgradeAllBtn.ShowPrice(price.CType, price.getValue);
    }
}
