namespace Kestrova;

/// Something that the player may claim once.
public sealed class HV_Reward
{
    public string id = "", gameType = "", name = "";
    public double points;
    public bool bClaimed;

    /// In seconds since 1970; none never comes.
    public long? expireOn;
    public object? customData;

    public bool IsValid => points > 0 && !bClaimed;
    public bool IsExpired(long currentTime) => expireOn < currentTime;
}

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
