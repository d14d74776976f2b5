namespace Kestrova;

public sealed class WeaponRewardItem : RewardItem
{
    public WeaponType _WeaponName;
    public int UpgradeLevel;

    public override string _itemName => _WeaponName.ToString();
}
