namespace HVPlugins.InboxSystem;

/// One entry of the reward inbox.
public sealed class Reward
{
    /// The data is a text as Utility.GetRewardData reads it.
    public string rewardName = "", rewardData = "", description = "";

    public static bool IsRewardExpired(string rewardId) => HVPlayerPref.GetBool(rewardId + "_isExpired", false);
}
