/*
 * Offers all remaining levels in a popup that previews the stats at the last level. A subclass
 * calls Build with its gear, which must happen before anything else, since it sets the gear and
 * the price that the other methods read. TryPurchase then takes the payment, lets the subclass
 * upgrade, shows the stats reached and closes after a short while.
 */
namespace Kestrova;

/// <summary>Sells all remaining levels of a drone or a weapon at once.</summary>
public abstract class FullUpgradePopup<TGear> : Q_Panel where TGear : GearStaticData
{
    /// <summary>Seconds to see what was bought.</summary>
    const float DisplayDuration = 1.5f;

    Currency upgradeCost = null!;
    StatList stats = null!;
    CostLine cost = null!;
    Button _buyBtn = null!;

    protected TGear Gear { get; private set; } = null!;

    protected abstract IEnumerable<StatRow> GetStats(bool toLastLevel);
    protected abstract void Upgrade();
    protected virtual void BuildMore(SceneObject panel) { }

    protected void Build(SceneObject o, TGear gear)
    {
        Gear = gear;
        // Worked out once, so that the price shown, paid and reported is the same.
        upgradeCost = FullUpgradePrice.GetPrice(gear);
        var panel = o.Popup(GearTexts.FillName("Label_FullUpgrade", Gear), close: OnClose);
        if (Gear.fullUpgradeDiscount > 0)
            panel.Paragraph(LocalizationPlatform.FormatText("label_upgradeInfo", GearTexts.FormatNumber(Gear.fullUpgradeDiscount)));

        stats = StatList.Build(panel, gap: 18);
        stats.Show(GetStats(toLastLevel: true));
        BuildMore(panel);
        cost = panel.Cost(upgradeCost.CType, upgradeCost.getValue);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = OnClose;
        _buyBtn = answers.Button("Label_Upgrade", "upgrade", ButtonKind.Main, Key.Enter).Named("Buy").Grow();
        _buyBtn.IconAndAmount = (Utility.GetCurrencySprite(upgradeCost.CType), Utility.FormatAmount(upgradeCost.getValue));
        _buyBtn.Clicked = TryPurchase;
        Report("click_full_upgrade");
    }

    /// <summary>
    /// Weapons are reported by their type, drones all under one name.
    /// </summary>
    void Report(string action) =>
        RudidFireBaseEvent.Full_Upgrade_FunnelEvent(action, upgradeCost.getValue, Gear is WeaponStaticData weapon ? $"{weapon.type}" : "Drones", Gear.pk);

    void TryPurchase()
    {
        var isPaid = false;
        // Payment and upgrade share one block, so that they are saved together. The check for the
        // last level stands before the payment, so fully upgraded gear costs nothing.
        using (PersistentDataManager.SaveTogether())
            if (!Gear.IsFullyUpgraded
                && PersistentDataManager.TryPurchase(upgradeCost.CType, upgradeCost.getValue, "FULL_Upgrade",
                    "FULL_Upgrade_Sink", 1))
            {
                Upgrade();
                isPaid = true;
            }

        if (!isPaid)
        {
            OnClose();
            D_Panel_UpgradePopUp.CreateGoToStore(upgradeCost.CType, upgradeCost.getValue);
            return;
        }

        Report("purchased_full_upgrade");
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Upgrade);
        // The popup stays open for DisplayDuration, and a second press in that time would start
        // another purchase.
        _buyBtn.Usable = false;
        stats.Show(GetStats(toLastLevel: false));
        // Makes the cost transparent instead of removing it, so that it keeps its place in the
        // layout.
        cost.Owner.Add<CanvasGroup>().Alpha = 0;
        RaiseUpgraded();
        After(DisplayDuration, OnClose);
    }

    protected abstract void RaiseUpgraded();
}
