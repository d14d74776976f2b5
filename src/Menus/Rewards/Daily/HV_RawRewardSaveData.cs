namespace Kestrova;

public sealed class HV_RawRewardSaveData
{
    public RewardStatus status;
}
