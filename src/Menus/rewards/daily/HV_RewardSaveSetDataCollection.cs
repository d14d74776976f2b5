namespace Kestrova;

public sealed class HV_RewardSaveSetDataCollection
{
    public string SetKey = "";
    public List<HV_RawRewardSaveData> RewardsList = [];

    /// Since 1970.
    public double StartDateAndTimeInSeconds, EndDateAndTimeInSeconds;
}
