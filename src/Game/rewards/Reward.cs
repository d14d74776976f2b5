namespace HVPlugins.InboxSystem;

/// One entry of the reward inbox.
public sealed class Reward
{
    public static bool IsRewardExpired(string rewardId) => HVPlayerPref.GetBool(rewardId + "_isExpired", false);
}
