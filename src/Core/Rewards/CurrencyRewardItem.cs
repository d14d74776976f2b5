/*
 * Names a currency reward after its enum value, so name and currency can't disagree.
 */
namespace Kestrova;

public sealed class CurrencyRewardItem : RewardItem
{
    public CurrencyType _currencyType;

    public override string _itemName => _currencyType.ToString();
}
