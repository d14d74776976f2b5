/*
 * Follows the repair of one drone and redraws it at a steady beat. Build must have made the
 * controls before OnSetRudidRepairData picks a drone, which draws at once and then starts the
 * repeated calls. Each call looks the repair up anew, so one that ends in the meantime disappears.
 */
namespace Kestrova;

/// <summary>Beside a drone: how far its repair is. Hidden for an undamaged drone, unless <see cref="ShowsUndamaged"/> is set.</summary>
public sealed partial class RudidRepairPanel : Component
{
    public bool ShowsUndamaged;

    RudidStaticData? selectedRudidData;

    static CurrencyType Currency => HVGameVariable.Instance.RudidRepair_CurrencyType;

    public void OnSetRudidRepairData(RudidStaticData? _data)
    {
        // Without this, each change of drone would leave one more repeating call running.
        CancelCalls();
        selectedRudidData = _data;
        SetRepairTime();
        Every(1, SetRepairTime);
    }

    void SetRepairTime()
    {
        var repair = RudidRepairController.Find(selectedRudidData?.pk);
        // No repair, or one with no time left, counts as undamaged.
        var isDamaged = repair is { TimeRemaining: > 0 };
        block.Active = isDamaged || ShowsUndamaged;
        time.Owner.Active = isDamaged;
        button.Owner.Active = isDamaged;
        health.Percent = repair?.GetHealthPercentage ?? 100;
        if (repair is null || !isDamaged)
            return;

        time.Value = repair.GetRepairTimeText();
        button.IconAndAmount = (Utility.GetCurrencySprite(Currency), Utility.FormatAmount(repair.GetCost(Currency)));
    }

    void OnclickRudidRepair()
    {
        // Init comes first, because it sets the inputs for the popup that the next line opens.
        D_Panel_RudidRepairPopup.Init(selectedRudidData!, _isComingFromEvents: false, _iscomingFromDailyMission: false);
        RUDID_PanelManager.ActivatePopUp(D_Panel_RudidRepairPopup.Name);
    }
}
