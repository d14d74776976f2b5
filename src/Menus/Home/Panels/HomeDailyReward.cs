namespace Kestrova;

/// <summary>The next reward of the daily calendar.</summary>
sealed class HomeDailyReward : HomeRow
{
    static DailyRewardSnapshot? Snapshot => HV_DailyReward.Instance.Calendar?.GetSnapshot();

    public override bool IsShown => Snapshot != null;

    protected override string State => Snapshot switch
    {
        { CanClaim: true } snapshot => LocalizationPlatform.FormatText("Label_DayReady", $"{snapshot.ClaimedCount + 1}"),
        { HasAllClaimed: true } snapshot => LocalizationPlatform.FormatText("Label_NextOn", LocalizationPlatform.FormatDate(snapshot.RewardSet.End)),
        _ => "Label_Tomorrow",
    };

    protected override string ButtonLabel => Snapshot is { CanClaim: true } ? "Label_InboxClaim" : "";

    protected override void Act() => DailyRewardBonusPopUp.Open();
}
