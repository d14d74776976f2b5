namespace Kestrova;

/// <summary>A reward as data files hold it.</summary>
public sealed class HV_BaseRawRewardData
{
    public ContentItemType ItemCat = ContentItemType.CurrencyStandard;

    /// <summary>The currency, drone, weapon, gift or pool of energy by name.</summary>
    public string type = "";

    /// <summary>How energy is counted, by name.</summary>
    public string subType = "";
    public int quantity = 1;

    public HV_BaseRawRewardData ShallowCopy() => (HV_BaseRawRewardData)MemberwiseClone();
}
