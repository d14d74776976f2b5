namespace Kestrova;

/// <summary>The mission of the day.</summary>
sealed class HomeDailyMission : HomeRow
{
    static DailyMissionManager Day => DailyMissionManager.Instance;

    public override bool IsShown => HVGameVariable.Instance.isDailyMissionEnable;

    protected override string State
    {
        get
        {
            if (!PersistentDataManager.playerData!.IsDailyMissionUnlock)
                return LocalizationPlatform.FormatText("Label_FromRank", $"{HVGameVariable.Instance.DailyMissionUnlockLevel}");

            if (!Day.isValidMissionAvailable())
                return "No_Daily_Mission";

            return Day.IsOpen
                ? LocalizationPlatform.FormatText("Label_Attempts", $"{Day.m_saveDta.m_noOfAttempts}")
                : LocalizationPlatform.FormatText("Label_NextMissionIn", Utility.FormatDuration(TimeSpan.FromSeconds(Day.TimeMgr.GetRemaingTime)));
        }
    }

    protected override string ButtonLabel => Day.IsOpen ? "Label_Fly" : "";

    protected override void OnCreated()
    {
        Day.ToCheckMissionOnStart();
        Refresh();
    }

    protected override void Act() => CanvasMenuMain.PlayDailyMission();
}
