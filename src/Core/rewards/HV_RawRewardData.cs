namespace Kestrova;

/// What a day gives.
public sealed class HV_RawRewardData
{
    public List<HV_BaseRawRewardData>? Rewards = [];
}
