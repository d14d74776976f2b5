namespace Kestrova;

/// <summary>Shows a <see cref="RewardItem"/> in a mission's results, at a new rank and in the inbox. Drones, weapons and gifts have their own pictures there.</summary>
public sealed class MissionRewardItem : BaseRewardItem
{
    protected override Picture? GetTexture(RewardItem item) => item is RudidRewadItem or WeaponRewardItem or GiftRewardItem
        ? UGUI.GetDailyRewardTexture(item._type, item._itemName, isThumbnail: true)
        : null;
}
