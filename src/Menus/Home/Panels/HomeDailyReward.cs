namespace Kestrova;

/// <summary>The next reward of the daily calendar.</summary>
sealed class HomeDailyReward : HomeRow
{
    static DailyRewardPage? Page => HV_DailyReward.Instance.Calendar?.GetPage();

    public override bool IsShown => Page != null;

    protected override string State => Page switch
    {
        { CanClaim: true } page => LocalizationPlatform.FormatText("Label_DayReady", $"{page.ClaimedCount + 1}"),
        { HasAllClaimed: true } page => LocalizationPlatform.FormatText("Label_NextOn", LocalizationPlatform.FormatDate(page.Set.End)),
        _ => "Label_Tomorrow",
    };

    protected override string ButtonLabel => Page is { CanClaim: true } ? "Label_InboxClaim" : "";

    protected override void Act() => DailyRewardBonusPopUp.Open();
}
