namespace Kestrova;

/// <summary>
/// One calendar of rewards. Each of its sets gives its rewards in their order, one a day; those of missed days wait their turn. All of it
/// follows from the date and from the dates on which the player has claimed something: so neither a kill nor a changed clock gives a
/// reward twice, or keeps one back for good.
/// </summary>
public sealed class HV_DailyRewardManager(string key, HV_RewardData rewards, bool isFirstCalendar)
{
    readonly HV_DailyRewardConfig config = rewards.Configuration;
    readonly DatedRewards[] sets = [.. rewards.DailyRewardSetDataCollection.SelectMany(set => set.GetDatedRewards())];

    static PlayerData Progress => PersistentDataManager.playerData!;
    static DateTime Now => UnbiasedTime.Now.ToLocalTime();

    double DaySeconds => config.m_DailyRewardUserReturnDuration > 0 ? config.m_DailyRewardUserReturnDuration : TimeSpan.SecondsPerDay;

    int GetCalendarDay(DateTime time) => (int)Math.Floor((time - HV_DailyRewardConfig.ParseDate(config.StartTime)).TotalSeconds / DaySeconds);

    /// <summary>Null when no set of rewards is running.</summary>
    public DailyRewardSnapshot? GetSnapshot() => GetSnapshot(Now, HV_DailyRewardSaveData.FromPlayer(Progress));

    DailyRewardSnapshot? GetSnapshot(DateTime now, HV_DailyRewardSaveData save)
    {
        if (!config.IsCalendarBased || now < HV_DailyRewardConfig.ParseDate(config.StartTime)
            || Array.Find(sets, set => set.Start <= now && now < set.End) is not { } set)
            return null;

        var today = GetCalendarDay(now);
        var dayInSet = today - GetCalendarDay(set.Start);
        var claimedOn = save.GetOrAddClaimedDays(key, set.Key, isFirstCalendar);
        var isOneADay = config.DeliveryType == DispatchType.WAIT_TO_COLLECT;
        var laterRewardCount = isOneADay ? GetCalendarDay(set.End.AddTicks(-1)) - today : set.Days.Count;
        var hasClaimedToday = isOneADay && claimedOn.Contains(dayInSet);
        return new(set, dayInSet, laterRewardCount, claimedOn.Count, CanClaim: claimedOn.Count < set.Days.Count && !hasClaimedToday);
    }

    /// <summary>Gives the open reward, and saves that together with what it brings. Null when none is open.</summary>
    public HV_RawRewardData? ClaimReward()
    {
        var now = Now;
        var save = HV_DailyRewardSaveData.FromPlayer(Progress);
        if (GetSnapshot(now, save) is not { CanClaim: true } snapshot)
            return null;

        using var _ = PersistentDataManager.SaveTogether();
        save.GetOrAddClaimedDays(key, snapshot.RewardSet.Key, isFirstCalendar).Add(snapshot.DayInSet);
        if (isFirstCalendar)
            save.FillLegacyFields(GetSnapshot(now, save)!, UnbiasedTime.Now + UntilNext);

        Progress.DailyRewardDataString = HVJsonHelper.Serialize(save);
        PersistentDataManager.AddDailyRewardToPlayerInventory(snapshot.Days[snapshot.ClaimedCount]);
        PersistentDataManager.SavePlayerData();
        return snapshot.Days[snapshot.ClaimedCount];
    }

    /// <summary>The time until the calendar's next day.</summary>
    public TimeSpan UntilNext => HV_DailyRewardConfig.ParseDate(config.StartTime).AddSeconds((GetCalendarDay(Now) + 1) * DaySeconds) - Now;
}
