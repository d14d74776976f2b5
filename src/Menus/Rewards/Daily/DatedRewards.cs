namespace Kestrova;

/// <summary>A set of rewards in its time. The end no longer belongs to it.</summary>
public sealed record DatedRewards(string Key, DateTime Start, DateTime End, List<HV_RawRewardData> Days);
