namespace Kestrova;

/// The rewards that the player may claim.
public sealed class HV_Rewards
{
    public readonly List<HV_Reward> rewardList = [];

    public HV_Reward? GetReward(int index) => index < 0 ? null : rewardList.ElementAtOrDefault(index);

    /// Claims a reward, even an expired one. Null if it was claimed before.
    public HV_Reward? CollectReward(int index)
    {
        if (GetReward(index) is not { IsValid: true } reward)
            return null;
        reward.bClaimed = true;
        return reward;
    }

    public void Clear() => rewardList.Clear();
}
