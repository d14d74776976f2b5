namespace Kestrova;

/// <summary>
/// One mission of the campaign a day, for a number of attempts and a reward of its own. After a victory, or the last attempt, the next
/// mission opens as soon as the day is over.
/// </summary>
public sealed partial class DailyMissionManager : LastingManager<DailyMissionManager>
{
    const string BriefingName = "StoryPopUp_UGUI";

    /// <summary>Seconds between two looks at the clock.</summary>
    const float CheckInterval = 0.5f;

    DailyMissionDataSo table = new();

    public DailyMissionSaveData m_saveDta { get; private set; } = new();

    /// <summary>The time in which the mission can be flown: whether it has begun, and when it ends.</summary>
    public TimeManager TimeMgr { get; private set; } = new();

    /// <summary>False while the mission is flown: its day can't end then.</summary>
    public bool IsTimerRunning = true;

    static PlayerData SavedPlayer => PersistentDataManager.playerData!;
    static double DayLength => HVGameVariable.Instance.DurationForDailyMission;

    /// <summary>The mission of the campaign that was chosen.</summary>
    public MissionStaticData? Chosen => StaticDataFinder.GetMission(m_saveDta.m_currentMissionPK);

    public bool isValidMissionAvailable() => Chosen != null;

    protected override void OnStarted() => Every(CheckInterval, UpdateTimer);

    /// <summary>Loads the saved mission. Even if its day is over it isn't replaced yet, since its last flight may still be unpaid.</summary>
    public void LoadDailyMissionData()
    {
        table = DailyMissionDataSo.Load();
        m_saveDta = HVJsonHelper.Deserialize<DailyMissionSaveData>(SavedPlayer.DailyMissionDataString) ?? new();
        if (!isValidMissionAvailable())
            return;

        SetMissionData();
        SetTimer();
    }

    /// <summary>Chooses the first mission when the player comes home, if they have reached the rank and won a mission that can be flown again.</summary>
    public void ToCheckMissionOnStart()
    {
        if (!HVGameVariable.Instance.isDailyMissionEnable || isValidMissionAvailable()
            || PersistentDataManager.GetPlayerLevel() < HVGameVariable.Instance.DailyMissionUnlockLevel)
            return;

        SavedPlayer.IsDailyMissionUnlock = true;
        SetFreshMission();
    }

    /// <summary>Chooses a mission that opens at once. There may be none for this player.</summary>
    public void SetFreshMission() => ScheduleMission(0);

    /// <summary>Chooses the next mission. It opens when the present day is over. After missed days its day has begun already, at the usual hour.</summary>
    public void SetNewMission()
    {
        var secondsLeft = m_saveDta.m_startTimeInSecond + m_saveDta.m_durationInSecond - ServerTime.RealTime;
        ScheduleMission(DayLength > 0 ? secondsLeft % DayLength : 0);
    }

    void ScheduleMission(double inSeconds)
    {
        var previous = m_saveDta.m_currentMissionPK;
        var levelSettings = table.ForLevel(PersistentDataManager.GetPlayerLevel());
        m_saveDta = new();
        if (levelSettings != null && Choose(levelSettings, previous) is { } next)
            m_saveDta = new()
            {
                m_startTimeInSecond = ServerTime.RealTime + inSeconds, m_durationInSecond = DayLength,
                m_currentMissionPK = next, m_previousMissionPK = previous,
                GoldRewardQuantity = levelSettings.GoldRewardQuantity, CashRewardQuantity = levelSettings.CashRewardQuantity,
                m_noOfAttempts = HVGameVariable.Instance.NoOfAttemptsForDailyMission,
                m_noOfTotlaAttempts = HVGameVariable.Instance.NoOfAttemptsForDailyMission,
                Price = CreateReward(levelSettings),
            };

        SetTimer();
        SaveData();
        if (isValidMissionAvailable())
            LocalPNManager.ScheduleLocalPushNotificationsWithNewTimer(RudidLocalPNType.DAILY_MISSION_PN, Math.Max(1, (int)inSeconds),
                imagePath: "LocalPushNotification/dailyMission");
    }

    static PurchaseCost CreateReward(StructDailyMission levelSettings)
    {
        var reward = new PurchaseCost();
        foreach (var (currency, amount) in new[] { (CurrencyType.Standard, levelSettings.CashRewardQuantity), (CurrencyType.Premium, levelSettings.GoldRewardQuantity) })
            if (amount > 0)
                reward.SetCurrency(currency, $"{amount}");

        return reward;
    }

    void SetTimer()
    {
        TimeMgr = new() { StartTimeInSecond = m_saveDta.m_startTimeInSecond, UnlockIntervalInSecond = m_saveDta.m_durationInSecond };
        TimeMgr.OnReset();
        IsTimerRunning = true;
        if (isValidMissionAvailable())
            TimeMgr.OnUpdate(ServerTime.RealTime);
    }

    void UpdateTimer()
    {
        if (!IsTimerRunning || PersistentDataManager.playerData is null || !isValidMissionAvailable())
            return;

        LimitWait();
        TimeMgr.OnUpdate(ServerTime.RealTime);
        var isOpen = TimeMgr.TimerState == TimerState.START;
        if (isOpen && m_saveDta.m_noOfAttempts < 1)
            SetNewMission();
        else if (!isOpen && TimeMgr.TimerState != TimerState.UPCOMING)
            Expire();
    }

    /// <summary>Shortens the wait to a day. It is longer when a device's clock was ahead and has been put right.</summary>
    void LimitWait()
    {
        var latest = ServerTime.RealTime + m_saveDta.m_durationInSecond;
        if (m_saveDta.m_startTimeInSecond <= latest + 1)
            return;

        m_saveDta.m_startTimeInSecond = latest;
        SetTimer();
        SaveData();
    }

    void Expire()
    {
        var isBriefingOpen = PersistentDataManager.gameMode == GameMode.DailyMissionMode
            && Q_StateManager.self?.popUpHistory.Any(popup => popup.Name == BriefingName) == true;
        if (isBriefingOpen)
        {
            if (Q_StateManager.self!.CurrentActivePopup?.Name != BriefingName)
                return;   // the player is about to fly it, or reads something else first

            RUDID_PanelManager.DeactivatePopUp(BriefingName);
            D_Panel_SimpleOk.Open("Label_Caution", "Key_Daily_Mission_Expire");
        }

        SetNewMission();
    }

    public void SaveData()
    {
        m_saveDta.state = TimeMgr.TimerState;
        SavedPlayer.DailyMissionDataString = isValidMissionAvailable() ? HVJsonHelper.Serialize(m_saveDta) : "";
        PersistentDataManager.SavePlayerData();
    }
}
