namespace Kestrova;

public sealed class RudidRewadItem : RewardItem
{
    public RudidType _RudidName;
    public int UpgradeLevel;

    public override string _itemName => _RudidName.ToString();
}
