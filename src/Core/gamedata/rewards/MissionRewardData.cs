namespace Kestrova;

public sealed class MissionRewardData : RudidGameData
{
    public List<HV_BaseRawRewardData> Rewards = [];

    public MissionRewardData() => ModelType = RudidStaticDataMap.REWARDKEY;
}
