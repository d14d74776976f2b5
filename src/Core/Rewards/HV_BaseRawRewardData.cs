namespace Kestrova;

/// <summary>A reward as data files hold it.</summary>
public sealed class HV_BaseRawRewardData
{
    public ContentItemType ItemCat = ContentItemType.CurrencyStandard;

    /// <summary>The currency, drone, weapon, gift or pool of energy by name.</summary>
    public string type = "";

    /// <summary>For energy: whether it is counted in units or in full pools, by the name of an <see cref="eEnergyRefillsTypes"/>.</summary>
    public string subType = "";
    public int quantity = 1;

    public HV_BaseRawRewardData ShallowCopy() => (HV_BaseRawRewardData)MemberwiseClone();
}
