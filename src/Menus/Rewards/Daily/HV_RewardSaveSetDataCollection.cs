namespace Kestrova;

/// <summary>One set of daily rewards as it is saved: its days, and the time in which it runs.</summary>
public sealed class HV_RewardSaveSetDataCollection
{
    public string SetKey = "";
    public List<HV_RawRewardSaveData> RewardsList = [];

    /// <summary>In seconds since 1970.</summary>
    public double StartDateAndTimeInSeconds;

    /// <summary>In seconds since 1970.</summary>
    public double EndDateAndTimeInSeconds;
}
