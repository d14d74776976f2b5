namespace Kestrova;

/// <summary>What the player has claimed of the calendars, as the save holds it.</summary>
public sealed class HV_DailyRewardSaveData
{
    /// <summary>Never set.</summary>
    public bool m_HasUnlocked;

    /// <summary>The first calendar in the form that older versions of the game read and write. They know no other.</summary>
    public HV_RewardSaveSetDataCollection SaveRewardSet = new();

    /// <summary>When the first calendar's next day begins, in seconds since 1970. Only older versions of the game read this.</summary>
    public double NextRewardUnlockTimestamp;

    /// <summary>The days on which something was claimed, for each "calendar/set". Days count from the set's start.</summary>
    public Dictionary<string, List<int>> ClaimedOn = [];

    public static HV_DailyRewardSaveData FromPlayer(PlayerData player) =>
        HVJsonHelper.Deserialize<HV_DailyRewardSaveData>(player.DailyRewardDataString) ?? new();

    /// <summary>
    /// Returns the stored list of days on which a reward of this set was claimed. Saves of older versions know only how many: the first days
    /// are taken.
    /// </summary>
    public List<int> GetOrAddClaimedDays(string calendar, string set, bool isFirstCalendar)
    {
        var key = $"{calendar}/{set}";
        if (!ClaimedOn.TryGetValue(key, out var dates))
        {
            var claimed = isFirstCalendar && SaveRewardSet.SetKey == set ? SaveRewardSet.RewardsList.Count(day => day.status == RewardStatus.CLAIMED) : 0;
            dates = [.. Enumerable.Range(0, claimed)];
            ClaimedOn[key] = dates;
        }

        return dates;
    }

    public void FillLegacyFields(DailyRewardSnapshot snapshot, DateTime next)
    {
        SaveRewardSet = new()
        {
            SetKey = snapshot.RewardSet.Key,
            RewardsList = [.. snapshot.Days.Select((_, day) => new HV_RawRewardSaveData { status = snapshot.StatusOf(day) })],
            StartDateAndTimeInSeconds = ToUnixSeconds(snapshot.RewardSet.Start), EndDateAndTimeInSeconds = ToUnixSeconds(snapshot.RewardSet.End),
        };
        NextRewardUnlockTimestamp = ToUnixSeconds(next);
    }

    static double ToUnixSeconds(DateTime time) => Math.Floor((time.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds);
}
