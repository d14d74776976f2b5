namespace Kestrova;

/// <summary>A set of rewards from <paramref name="Start"/> to <paramref name="End"/>, which is exclusive.</summary>
public sealed record DatedRewards(string Key, DateTime Start, DateTime End, List<HV_RawRewardData> Days);
