using HVPlugins.InboxSystem;

namespace Kestrova;

/// <summary>An entry of the inbox as the game reads it, a reward or only a message: what was sent, and what it gives.</summary>
public sealed class InboxRewardItem(Reward info, RewardItem item)
{
    /// <summary>Everything that the services send expires. Items that do so later than this have no countdown, as if they never expired.</summary>
    const int MaxCountdownDays = 365;

    public readonly Reward m_RewardInfo = info;
    public readonly RewardItem m_RewardItem = item;

    /// <summary>Why the last attempt to claim the item failed, as a key. Null if it didn't.</summary>
    public string? Problem;

    public bool IsReward => m_RewardItem._InboxItemtype == InboxItemType.REWARD;

    /// <summary>Null for an item that never expires.</summary>
    public TimeSpan? TimeLeft => m_RewardInfo.NeverExpires || m_RewardInfo.RemainingTime / TimeSpan.MillisecondsPerDay >= MaxCountdownDays
        ? null
        : TimeSpan.FromMilliseconds(Math.Max(0, m_RewardInfo.RemainingTime));

    /// <summary>Why the item can't be claimed now, as a key. Null if it can.</summary>
    public string? FindProblem()
    {
        if (m_RewardInfo.IsExpired)
            return "Label_ClaimTooLate";

        if (!m_RewardInfo.IsLocal && !Utility.CheckInternetConnectionWithOutHittingURL())
            return "Label_ClaimOffline";

        return IsKnown ? null : "Label_ClaimUnknown";
    }

    /// <summary>False for things that only a newer version of the game has.</summary>
    bool IsKnown => m_RewardItem._type switch
    {
        ContentItemType.Zuvez => StaticDataFinder.GetRudid(m_RewardItem._itemName) != null,
        ContentItemType.Weapon => StaticDataFinder.GetWeapon(m_RewardItem._itemName) != null,
        ContentItemType.Gift => StaticDataFinder.GetGift(m_RewardItem._itemName) != null,
        _ => true,
    };
}
