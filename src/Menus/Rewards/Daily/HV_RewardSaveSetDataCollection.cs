namespace Kestrova;

public sealed class HV_RewardSaveSetDataCollection
{
    public string SetKey = "";
    public List<HV_RawRewardSaveData> RewardsList = [];

    /// <summary>Since 1970.</summary>
    public double StartDateAndTimeInSeconds;

    /// <summary>Since 1970.</summary>
    public double EndDateAndTimeInSeconds;
}
