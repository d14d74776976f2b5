namespace Kestrova;

public sealed class EnergyRewardItem : RewardItem
{
    public EnegyModeType _ModeType;
    public eEnergyRefillsTypes _Refilltype;

    public override string _itemName => nameof(ContentItemType.Energy);
}
