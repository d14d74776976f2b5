namespace Kestrova;

/// <summary>How a calendar looks at one moment. Days count from 0.</summary>
/// <param name="DayInSet">Today's number in the set.</param>
/// <param name="LaterRewardCount">How many rewards can open on later days of the set.</param>
/// <param name="CanClaim">The first reward after the claimed ones can be claimed now.</param>
public sealed record DailyRewardSnapshot(DatedRewards RewardSet, int DayInSet, int LaterRewardCount, int ClaimedCount, bool CanClaim)
{
    public List<HV_RawRewardData> Days => RewardSet.Days;

    public bool HasAllClaimed => ClaimedCount >= Days.Count;

    /// <summary>The first reward that can't be claimed yet.</summary>
    int Next => ClaimedCount + (CanClaim ? 1 : 0);

    /// <summary>Rewards of days on which the player didn't come. They wait.</summary>
    public int MissedCount => Math.Max(0, Math.Min(DayInSet + 1, Days.Count) - Next);
    public bool IsMissed(int day) => day >= Next && day < Math.Min(Next + MissedCount, MaxClaimedCount);

    /// <summary>Days that can be claimed before the set ends, together with those that were.</summary>
    public int MaxClaimedCount => Math.Min(Days.Count, Next + LaterRewardCount);

    public RewardStatus StatusOf(int day)
    {
        if (day < ClaimedCount)
            return RewardStatus.CLAIMED;

        return day == ClaimedCount && CanClaim ? RewardStatus.UNLOCKED : RewardStatus.LOCKED;
    }
}
