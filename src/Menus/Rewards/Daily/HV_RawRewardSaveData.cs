namespace Kestrova;

/// <summary>One day of the daily rewards as it is saved: whether its reward was claimed.</summary>
public sealed class HV_RawRewardSaveData
{
    public RewardStatus status;
}
