namespace Kestrova;

/// Beside a drone: how far its repair is. Out of sight for a whole drone.
public sealed partial class RudidRepairPanel : Component
{
    RudidStaticData? selectedRudidData;

    static CurrencyType Currency => HVGameVariable.Instance.RudidRepair_CurrencyType;

    public void OnSetRudidRepairData(RudidStaticData? _data)
    {
        CancelCalls();
        selectedRudidData = _data;
        SetRepairTime();
        Every(1, nameof(SetRepairTime));
    }

    void SetRepairTime()
    {
        var repair = RudidRepairController.Find(selectedRudidData?.pk);
        block.Active = repair is { TimeRemaining: > 0 };
        if (repair is null || !block.Active)
            return;
        health.Share = repair.GetHealthPercentage / 100;
        time.Value = StaticDataFinder.GetTimeRemainingText(repair.TimeRemaining, false);
        button.Price = (Utility.GetCurrencySprite(Currency), Utility.Amount(repair.GetCost(Currency)));
    }

    void OnclickRudidRepair()
    {
        D_Panel_RudidRepairPopup.Init(selectedRudidData!, false, false);
        RUDID_PanelManager.ActivatePopUp(D_Panel_RudidRepairPopup.Name);
    }
}
