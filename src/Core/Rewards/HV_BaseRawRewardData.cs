namespace Kestrova;

/// <summary>A reward as data files hold it.</summary>
public sealed class HV_BaseRawRewardData
{
    /// <summary>The kind of reward.</summary>
    public ContentItemType ItemCat = ContentItemType.CurrencyStandard;

    /// <summary>The name of the currency, drone, weapon, gift or pool of energy. <see cref="ItemCat"/> is the kind of reward.</summary>
    public string type = "";

    /// <summary>For energy: whether it is counted in units or in full pools, by the name of an <see cref="eEnergyRefillsTypes"/>.</summary>
    public string subType = "";

    public int quantity = 1;

    public HV_BaseRawRewardData ShallowCopy() => (HV_BaseRawRewardData)MemberwiseClone();
}
