namespace HVPlugins.InboxSystem;

/// <summary>What the player did with this entry of the inbox, saved under its id. For the service's entries, it is kept in the player's cloud data, too.</summary>
partial class Reward
{
    public const string KEY_SUFFIX_IS_COLLECTED = "_isCollected";
    public const string KEY_SUFFIX_IS_VISITED = "_isVisited";
    public const string KEY_SUFFIX_IS_DELETED = "_isDeleted";
    public const string KEY_SUFFIX_IS_EXPIRED = "_isExpired";
    public const string KEY_SUFFIX_IS_NEW = "_isNew";

    const string Yes = "yes";
    const string No = "no";

    public bool IsRewardCollected() => IsMarked(KEY_SUFFIX_IS_COLLECTED);
    public bool IsRewardVisited() => IsMarked(KEY_SUFFIX_IS_VISITED);
    public bool IsDeleted() => IsMarked(KEY_SUFFIX_IS_DELETED);
    public bool GetRewardNewStatus() => HVPlayerPref.GetString(RewardId + KEY_SUFFIX_IS_NEW, Yes) == Yes;

    public static bool IsRewardExpired(string rewardId) => HVPlayerPref.GetBool(rewardId + KEY_SUFFIX_IS_EXPIRED, false);

    public void SetNewReward(bool value) => Util.putStringInPref(RewardId + KEY_SUFFIX_IS_NEW, value ? Yes : No);

    public void SetIsRewardVisited(bool value)
    {
        using var _ = HVPlayerPref.SaveTogether();
        Mark(KEY_SUFFIX_IS_VISITED, value);
        SetNewReward(!value);
    }

    /// <summary>Also deletes the entry from the inbox, even if <paramref name="value"/> is false.</summary>
    public void SetIsRewardCollected(bool value)
    {
        using var _ = HVPlayerPref.SaveTogether();
        using var __ = PluginsCloudPref.SaveTogether();
        SetIsRewardVisited(value);
        Mark(KEY_SUFFIX_IS_COLLECTED, value);
        DeleteReward();
        RemoveTextureFromLocalStorage();
    }

    public void DeleteReward() => Mark(KEY_SUFFIX_IS_DELETED, true);

    /// <summary>Saves that the entry has expired, and deletes its picture.</summary>
    internal void MarkAsExpired()
    {
        if (IsRewardExpired($"{RewardId}"))
            return;

        HVPlayerPref.SetBool(RewardId + KEY_SUFFIX_IS_EXPIRED, true);
        RemoveTextureFromLocalStorage();
    }

    bool IsMarked(string suffix) => HVPlayerPref.GetString(RewardId + suffix, No) == Yes
        || (!IsLocal && PluginsCloudPref.GetStringFromCloud(RewardId + suffix) == Yes);

    void Mark(string suffix, bool value)
    {
        Util.putStringInPref(RewardId + suffix, value ? Yes : No);
        if (!IsLocal)
            PluginsCloudPref.SetStringInCloud(RewardId + suffix, value ? Yes : No);
    }
}
