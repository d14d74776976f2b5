namespace Kestrova;

/// <summary>Rewards in the lists of missions, ranks and results: drones, weapons and gifts show their own pictures.</summary>
public sealed class MissionRewardItem : BaseRewardItem
{
    protected override Picture? GetTexture(RewardItem item) => item is RudidRewadItem or WeaponRewardItem or GiftRewardItem
        ? UGUI.GetDailyRewardTexture(item._type, item._itemName, isThumbnail: true)
        : null;
}
