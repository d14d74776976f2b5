/*
 * Holds a mission's rewards as a row of the reward table.
 */
namespace Kestrova;

public sealed class MissionRewardData : RudidGameData
{
    public List<HV_BaseRawRewardData> Rewards = [];

    public MissionRewardData() => ModelType = RudidStaticDataMap.REWARDKEY;

    /// <summary>
    /// Each reward is copied into a new list, so adding or removing there leaves this list alone.
    /// </summary>
    public MissionRewardData Copy() => new() { pk = pk, Rewards = Rewards.ConvertAll(reward => reward.ShallowCopy()) };
}
