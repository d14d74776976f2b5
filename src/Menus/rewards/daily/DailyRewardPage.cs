namespace Kestrova;

/// <summary>How a calendar looks at one moment. Dates and days count from 0.</summary>
/// <param name="Date">Of today, in its set.</param>
/// <param name="Ahead">How many rewards can still open after this one.</param>
/// <param name="IsOpen">The reward behind the claimed ones can be claimed now.</param>
public sealed record DailyRewardPage(DatedRewards Set, int Date, int Ahead, int Claimed, bool IsOpen)
{
    public List<HV_RawRewardData> Days => Set.Days;

    public bool HasAllClaimed => Claimed >= Days.Count;

    /// <summary>The first reward that can't be claimed yet.</summary>
    int Next => Claimed + (IsOpen ? 1 : 0);

    /// <summary>Rewards of days on which the player didn't come. They wait.</summary>
    public int Missed => Math.Max(0, Math.Min(Date + 1, Days.Count) - Next);
    public bool IsMissed(int day) => day >= Next && day < Math.Min(Next + Missed, Reachable);

    /// <summary>Days that can be claimed before the set ends, together with those that were.</summary>
    public int Reachable => Math.Min(Days.Count, Next + Ahead);

    public RewardStatus StatusOf(int day)
    {
        if (day < Claimed)
            return RewardStatus.CLAIMED;

        return day == Claimed && IsOpen ? RewardStatus.UNLOCKED : RewardStatus.LOCKED;
    }
}
