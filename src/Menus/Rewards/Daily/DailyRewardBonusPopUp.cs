namespace Kestrova;

/// <summary>The calendar of daily rewards: what was claimed, what is open today, and what is still to come.</summary>
public sealed partial class DailyRewardBonusPopUp : Q_Panel
{
    const string Name = "DailyBonusRewardPopup_UGUI";

    DailyRewardSnapshot? snapshot;

    static HV_DailyRewardManager? Calendar => HV_DailyReward.Instance.Calendar;

    public static void Open()
    {
        RUDID_PanelManager.ActivatePopUp(Name);
        RudidFireBaseEvent.TriggerShowDilayRewardEvent();
        if (Calendar is { } calendar && calendar.GetSnapshot() is { } snapshot)
            Rudid4HVA.DailyReward("Daily_Reward", snapshot.DayInSet + 1, snapshot.Days.Count - snapshot.ClaimedCount, null, (int)calendar.UntilNext.TotalSeconds);
    }

    protected override void OnStarted() => Every(1, Refresh);

    /// <summary>Updates the calendar, since a new day may begin while the popup is open.</summary>
    void Refresh()
    {
        if (Calendar?.GetSnapshot() != snapshot)
            Show();

        ShowTime();
    }

    void Onclaim()
    {
        if (Calendar?.ClaimReward() is not { } day)
            return;

        foreach (var money in GetGoods(day).OfType<CurrencyRewardItem>())
            CanvasMenuHeader.AnimateGain(money._currencyType);

        RudidFireBaseEvent.TriggerShowDilayRewardClaimFirstTimeEvent();   // reports only the first claim
        Rudid4HVA.DailyReward("Claim_Daily", snapshot!.ClaimedCount + 1, snapshot.Days.Count - snapshot.ClaimedCount, GetGoods(day).FirstOrDefault());
        if (Calendar.GetSnapshot() is { HasAllClaimed: false } or { LaterRewardCount: 0 })   // tomorrow brings the next reward or, if no day is left, a new month
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.DAILY_REWARD_PN, imagePath: "LocalPushNotification/Daily_reward");
        else
            LocalPNManager.CancelPushNotification(RudidLocalPNType.DAILY_REWARD_PN);   // yesterday's may still be due

        Refresh();
    }

    public static RewardItem[] GetGoods(HV_RawRewardData day) => [.. (day.Rewards ?? []).Select(Utility.GetRewardItem).OfType<RewardItem>()];
}
