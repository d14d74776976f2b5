namespace Kestrova;

/// <summary>The rewards that the player may claim.</summary>
public sealed class HV_Rewards
{
    public readonly List<HV_Reward> rewardList = [];

    public HV_Reward? GetReward(int index) => index < 0 ? null : rewardList.ElementAtOrDefault(index);

    /// <summary>Claims a reward, even an expired one. Null if it was claimed before.</summary>
    public HV_Reward? CollectReward(int index)
    {
        if (GetReward(index) is not { IsValid: true } reward)
            return null;

        reward.bClaimed = true;
        return reward;
    }

    public void Clear() => rewardList.Clear();
}
