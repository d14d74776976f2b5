namespace Kestrova;

/// <summary>The rewards of one day, as data files hold them.</summary>
public sealed class HV_RawRewardData
{
    public List<HV_BaseRawRewardData>? Rewards = [];
}
