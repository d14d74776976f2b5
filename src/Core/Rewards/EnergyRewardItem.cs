namespace Kestrova;

public sealed class EnergyRewardItem : RewardItem
{
    /// <summary>The pool that gets the energy.</summary>
    public EnegyModeType _ModeType;

    /// <summary>Whether the quantity counts units of energy or full pools.</summary>
    public eEnergyRefillsTypes _Refilltype;

    public override string _itemName => nameof(ContentItemType.Energy);
}
