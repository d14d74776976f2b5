namespace Kestrova;

/// A reward as data files hold it.
public sealed class HV_BaseRawRewardData
{
    public ContentItemType ItemCat = ContentItemType.CurrencyStandard;

    /// The currency, drone, weapon, gift or pool of energy, and how energy is counted; all by name.
    public string type = "", subType = "";
    public int quantity = 1;

    public HV_BaseRawRewardData ShallowCopy() => (HV_BaseRawRewardData)MemberwiseClone();
}
