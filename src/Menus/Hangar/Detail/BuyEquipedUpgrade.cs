namespace Kestrova;

/// <summary>The panel beside a drone or a weapon: its level, its stats, and buttons to buy, equip and upgrade it.</summary>
public abstract partial class BuyEquipedUpgrade : CanvasBase
{
    /// <summary>What the player looks at.</summary>
    protected abstract GearStaticData? Gear { get; }
    protected abstract IEnumerable<StatRow> Stats { get; }
    protected abstract bool IsEquipped { get; }

    /// <summary>Gear on sale with fewer levels than this doesn't show its level.</summary>
    protected abstract int MinLevelsToShowLevel { get; }

    /// <summary>The rating after an upgrade, shown behind the present one.</summary>
    protected virtual float RatingToCome => Gear!.NextRating;

    /// <summary>Why the player can't use their own drone or weapon here; empty when they can.</summary>
    protected virtual string Obstacle => "";

    protected abstract void OnEqupippedBtnClick();
    protected abstract void onBuyBtnClick();
    protected abstract void OnclickFullUpgrade();

    /// <summary>Upgrades the drone or weapon by one level. Null at the last level.</summary>
    protected abstract Action? UpgradeToNextLevel { get; }

    protected override void RegisterListeners()
    {
        Listen(MessageManagerScript.OnUpgradeNextLevelStats, UpgradeLevel);
        Listen(MessageManagerScript.OnCurrencyAdjust, Refresh);
    }

    protected override void PrepareEnablePanel(bool instant) => Refresh();

    protected void Refresh()
    {
        if (Gear is not { } gear)
            return;

        UpdateStatBars(gear);
        RatingObj.Active = gear.paramConfig?.IsComingSoon != true;
        if (RatingObj.Active)
            notice.Value = gear.IsOwned ? Obstacle : "";
        else
            notice.Value = "Label_GearComingSoon";

        notice.Owner.Active = notice.Value != "";
        ButtoneContainer.Active = notice.Value == "";
        if (gear.IsOwned)
            purchaseButtons.OnChangedEquip(IsEquipped);
        else
            purchaseButtons.SetCurrency(gear.price);

        m_UpgradeButton.Owner.Active = gear is { IsOwned: true, IsFullyUpgraded: false } && IsEquipped;
        m_UpgradeButton.SetUpgradeLevel(gear);
    }

    void UpgradeLevel(IStaticJsonGameData record, Currency cost)
    {
        if (record != Gear || UpgradeToNextLevel is not { } upgrade)
            return;

        using (PersistentDataManager.SaveTogether())
        {
            var isPaid = PersistentDataManager.CheckUpgradeLevel(cost, "Upgrade", "Upgrade_Sink");
            if (!isPaid)
            {
                D_Panel_UpgradePopUp.CreateGoToStore(cost.CType, cost.getValue);
                return;
            }

            upgrade();
        }

        MessageManagerScript.OnReturnUpgradeCallBackEvent(record);   // tells all panels of the upgrade
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Upgrade);
        Refresh();
    }
}
