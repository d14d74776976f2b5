namespace Kestrova;

public sealed class MissionRewardData : RudidGameData
{
    public List<HV_BaseRawRewardData> Rewards = [];

    public MissionRewardData() => ModelType = RudidStaticDataMap.REWARDKEY;

    /// <summary>Makes a deep copy. Nothing calls this method.</summary>
    public MissionRewardData Copy() => new() { pk = pk, Rewards = Rewards.ConvertAll(reward => reward.ShallowCopy()) };
}
