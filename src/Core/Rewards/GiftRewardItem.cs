/*
 * Names a gift reward after its enum value, by which BaseRewardItem looks up the shown text.
 */
namespace Kestrova;

public sealed class GiftRewardItem : RewardItem
{
    public GiftType _GiftName;

    public override string _itemName => _GiftName.ToString();
}
