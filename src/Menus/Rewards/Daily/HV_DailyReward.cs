namespace Kestrova;

/// <summary>The rewards for coming back every day: their calendars, of which the player sees the first.</summary>
public sealed class HV_DailyReward : LastingManager<HV_DailyReward>
{
    const string Folder = "DailyRewards/";
    const string Index = Folder + "DailyRewardIndex.txt";

    /// <summary>Preference: the day on which the calendar has last opened by itself.</summary>
    const string LastOpenedKey = "DailyRewardOpenedOn";

    readonly List<HV_DailyRewardManager> calendars = [];
    bool hasFlown;

    public HV_DailyRewardManager? Calendar => calendars.FirstOrDefault();

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(MessageManagerScript.MissionEndEventList, _ => hasFlown = true);
    }

    /// <summary>Reads the calendars. Skips files that can't be read.</summary>
    public void Initilize()
    {
        calendars.Clear();
        foreach (var name in Read<DailyRewardIndex>(Index)?.FileNames ?? [])
            if (Read<HV_RewardData>($"{Folder}{name}.json") is { } rewards)
                calendars.Add(new(name, rewards, isFirstCalendar: calendars.Count == 0));
    }

    static T? Read<T>(string file) where T : class =>
        Utility.ReadDownloadedAndShipped(file).Select(json => HVJsonHelper.DeserializeIfNoNulls<T>(json)).FirstOrDefault(read => read != null);

    /// <summary>Opens once a day, when the player comes home from a mission. True when it has opened.</summary>
    public bool TryOpenOnce()
    {
        var today = $"{UnbiasedTime.Now.ToLocalTime():yyyy-MM-dd}";
        if (!hasFlown || Prefs.GetText(LastOpenedKey) == today || Calendar?.GetSnapshot() is not { CanClaim: true })
            return false;

        Prefs.Set(LastOpenedKey, today);
        DailyRewardBonusPopUp.Open();
        return true;
    }
}
