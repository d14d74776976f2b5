namespace Kestrova;

/// What a subscription brings, as data files hold it.
public sealed class StructSubScriptionData
{
    /// The key of its bundle.
    public string Id = "";

    /// Given once, with the purchase.
    public List<HV_BaseRawRewardData> Rewards = [];

    /// The factor on the usual cash of missions that the shop advertises. Nothing applies it.
    public int MissionRewardSoftCurrencyMultiplier = 1, DailyMissionRewardSoftCurrencyMultiplier = 1;
}
