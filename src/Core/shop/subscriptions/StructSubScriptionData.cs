namespace Kestrova;

/// What a subscription brings, as data files hold it.
public sealed class StructSubScriptionData
{
    /// The key of its bundle.
    public string Id = "";

    /// Given once, with the purchase.
    public List<HV_BaseRawRewardData> Rewards = [];

    /// How many times the usual cash missions are to pay meanwhile. The shop tells it.
    public int MissionRewardSoftCurrencyMultiplier = 1, DailyMissionRewardSoftCurrencyMultiplier = 1;
}
