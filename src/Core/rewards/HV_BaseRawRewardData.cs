namespace Kestrova;

/// <summary>A reward as data files hold it.</summary>
public sealed class HV_BaseRawRewardData
{
    public ContentItemType ItemCat = ContentItemType.CurrencyStandard;

    /// <summary>The currency, drone, weapon, gift or pool of energy, and how energy is counted; all by name.</summary>
    public string type = "", subType = "";
    public int quantity = 1;

    public HV_BaseRawRewardData ShallowCopy() => (HV_BaseRawRewardData)MemberwiseClone();
}
