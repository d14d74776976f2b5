namespace Kestrova;

/// <summary>What a day gives.</summary>
public sealed class HV_RawRewardData
{
    public List<HV_BaseRawRewardData>? Rewards = [];
}
