namespace Kestrova;

/// <summary>Shows what the next level of a drone or a weapon costs, and asks for it when pressed.</summary>
public sealed class LevelUpgradeButtonScript : Component
{
    GearStaticData? baseData;
    Currency? upgradeCost;

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked = OnClick;
        Listen(MessageManagerScript.OnReturnUpgradeCallBack, upgradedGear =>
        {
            if (upgradedGear == baseData)
                SetUpgradeLevel(baseData);
        });
    }

    /// <summary>Shows the price of the next level; upgrades nothing.</summary>
    public void SetUpgradeLevel(GearStaticData _Data)
    {
        baseData = _Data;
        upgradeCost = _Data.NextLevelPrice?.price.GetUpgradeCurrency();
        var button = Get<Button>()!;
        button.Usable = !_Data.IsFullyUpgraded;
        if (button.Usable)
            MessageManagerScript.OnShowNextLevelStatsEvent(_Data);

        if (upgradeCost is null)
            return;

        button.ShowPrice(upgradeCost.CType, upgradeCost.getValue);
    }

    void OnClick()
    {
        if (baseData is null || upgradeCost is null)
            return;

        Rudid4HVA.RudidWeaponUpgrade("Upgrade", baseData);
        MessageManagerScript.OnUpgradeNextLevelStatsEvent(baseData, upgradeCost);   // asks to buy the next level
    }
}
