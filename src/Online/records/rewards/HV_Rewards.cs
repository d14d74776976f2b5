namespace Kestrova;

/// What the player may claim.
public sealed class HV_Rewards
{
    public readonly List<HV_Reward> rewardList = [];

    public HV_Reward? GetReward(int index) => index < 0 ? null : rewardList.ElementAtOrDefault(index);

    /// Also when its day is over. None the second time.
    public HV_Reward? CollectReward(int index)
    {
        if (GetReward(index) is not { IsValid: true } reward)
            return null;
        reward.bClaimed = true;
        return reward;
    }

    public void Clear() => rewardList.Clear();
}
