using HVPlugins.InboxSystem;

namespace Kestrova;

/// <summary>An entry of the inbox as the game reads it: what was sent, and what it gives.</summary>
public sealed class InboxRewardItem(Reward info, RewardItem item)
{
    /// <summary>From then on nobody has to hurry. Services can't say "never".</summary>
    const int MaxCountdownDays = 365;

    public readonly Reward m_RewardInfo = info;
    public readonly RewardItem m_RewardItem = item;

    /// <summary>Why it couldn't be claimed, as a key.</summary>
    public string? Problem;

    public bool IsReward => m_RewardItem._InboxItemtype == InboxItemType.REWARD;

    /// <summary>None for what lasts.</summary>
    public TimeSpan? TimeLeft => m_RewardInfo.NeverExpires || m_RewardInfo.RemainingTime / 86_400_000 >= MaxCountdownDays
        ? null
        : TimeSpan.FromMilliseconds(Math.Max(0, m_RewardInfo.RemainingTime));

    /// <summary>Null for what can be had now.</summary>
    public string? WhyNot() =>
        m_RewardInfo.IsExpired ? "Label_ClaimTooLate"
        : !m_RewardInfo.IsLocal && !Utility.CheckInternetConnectionWithOutHittingURL() ? "Label_ClaimOffline"
        : m_RewardItem._type switch
        {
            ContentItemType.Zuvez => StaticDataFinder.GetRudid(m_RewardItem._itemName) is null,
            ContentItemType.Weapon => StaticDataFinder.GetWeapon(m_RewardItem._itemName) is null,
            ContentItemType.Gift => StaticDataFinder.GetGift(m_RewardItem._itemName) is null,
            _ => false,
        } ? "Label_ClaimUnknown"
        : null;
}
