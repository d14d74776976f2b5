namespace Kestrova;

public sealed class HV_RewardSaveSetDataCollection
{
    public string SetKey = "";
    public List<HV_RawRewardSaveData> RewardsList = [];

    /// <summary>In seconds since 1970.</summary>
    public double StartDateAndTimeInSeconds;

    /// <summary>In seconds since 1970.</summary>
    public double EndDateAndTimeInSeconds;
}
