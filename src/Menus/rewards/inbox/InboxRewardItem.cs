using HVPlugins.InboxSystem;

namespace Kestrova;

/// An entry of the inbox as the game reads it: what was sent, and what it gives.
public sealed class InboxRewardItem(Reward info, RewardItem item)
{
    /// From then on nobody has to hurry. Services can't say "never".
    const int DaysOfNoHurry = 365;

    public readonly Reward m_RewardInfo = info;
    public readonly RewardItem m_RewardItem = item;

    /// Why it couldn't be claimed, as a key.
    public string? Problem;

    public bool IsReward => m_RewardItem._InboxItemtype == InboxItemType.REWARD;

    /// None for what lasts.
    public TimeSpan? TimeLeft => m_RewardInfo.NeverExpires || m_RewardInfo.RemainingTime / 86_400_000 >= DaysOfNoHurry
        ? null
        : TimeSpan.FromMilliseconds(Math.Max(0, m_RewardInfo.RemainingTime));

    /// Null for what can be had now.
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
