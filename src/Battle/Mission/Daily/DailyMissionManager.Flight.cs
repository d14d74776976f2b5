namespace Kestrova;

/// <summary>The daily mission is flown as a mission of its own, which borrows the place, the texts and the targets of the chosen one.</summary>
partial class DailyMissionManager
{
    static MissionStaticData DailyMissionRecord => StaticDataFinder.GetMission(Mission.DailyMission_Templet1)!;

    /// <summary>The mission can be flown now.</summary>
    public bool IsOpen => TimeMgr.TimerState == TimerState.START && m_saveDta.m_noOfAttempts > 0;

    /// <summary>False after a victory, and when the day has ended meanwhile.</summary>
    public bool CanFlyAgain => IsOpen && Chosen?.sceneName == DailyMissionRecord.sceneName;

    /// <summary>Opens the mission's briefing.</summary>
    public void PlayDaliyMission()
    {
        if (!isValidMissionAvailable())
            return;

        PersistentDataManager.gameMode = GameMode.DailyMissionMode;
        Arm();
        SetMissionData();
        SavedPlayer.missionData.RemoveAll(mission => mission.pk == DailyMissionRecord.pk);   // each flight can reach the objective
        SavedPlayer.missionData.Add(new(DailyMissionRecord.pk));
        PersistentDataManager.SetCurrentMission(DailyMissionRecord.pk);
        PersistentDataManager.PopUpObj = RUDID_PanelManager.ActivatePopUp(BriefingName);
    }

    /// <summary>Gives the drone the weapons that it has in the campaign.</summary>
    static void Arm()
    {
        var pk = PersistentDataManager.GetCurrentRudidPK();
        if (SavedPlayer.unlockedDrones.Find(drone => drone.pk == pk) is not { } drone || StaticDataFinder.GetRudid(pk) is not { } record)
            return;

        drone.SetLoadOut(drone.GetLoadOut(GameMode.ChallengMode), GameMode.DailyMissionMode);
        if (Array.TrueForAll(drone.GetLoadOut(GameMode.DailyMissionMode), weapon => weapon == WeaponType.None))
            PersistentDataManager.SetDefaultLoadout(record);
    }

    void SetMissionData()
    {
        if (Chosen is not { } mission)
            return;

        var dailyMission = DailyMissionRecord;
        dailyMission.nameKey = mission.nameKey;
        dailyMission.summaryKey = mission.summaryKey;
        dailyMission.winMessageKey = mission.winMessageKey;
        dailyMission.objectivePK = mission.objectivePK;
        dailyMission.sceneName = mission.sceneName;
        dailyMission.sceneArtName = mission.sceneArtName;
        dailyMission.lightmap = mission.lightmap;
        dailyMission.type = mission.type;
        dailyMission.targets = mission.targets;
        dailyMission.ConnectToRelation();
        dailyMission.objectiveReward = new();
        dailyMission.objectiveReward.Add(new CurrencyRewardItem
            { _type = ContentItemType.CurrencyStandard, _currencyType = CurrencyType.Standard, _quantity = m_saveDta.CashRewardQuantity });
        dailyMission.objectiveReward.Add(new CurrencyRewardItem
            { _type = ContentItemType.CurrencyPremium, _currencyType = CurrencyType.Premium, _quantity = m_saveDta.GoldRewardQuantity });
        MissionObjectiveManager.Self.GetAndBuildAnalystsForMission(dailyMission.pk);
    }

    /// <summary>Uses up an attempt as the flight begins. False when the mission can't be flown any more.</summary>
    public bool TakeAttempt()
    {
        if (!IsOpen)
            return false;

        IsTimerRunning = false;
        m_saveDta.m_noOfAttempts--;
        SaveData();
        return true;
    }

    /// <summary>
    /// Ends a flight: a victory or the last attempt brings a new mission. Call it in the save that pays the flight, or a killed game would
    /// find the mission paid and still there.
    /// </summary>
    public void EndFlight(bool isWon)
    {
        IsTimerRunning = true;
        if (isWon || m_saveDta.m_noOfAttempts < 1)
            SetNewMission();
    }

    /// <summary>Returns to the campaign, after the flight or without one.</summary>
    public static void Leave()
    {
        if (PersistentDataManager.gameMode != GameMode.DailyMissionMode)
            return;

        PersistentDataManager.gameMode = GameMode.ChallengMode;
        PersistentDataManager.SetCurrentMission(PersistentDataManager.GetModeData?.CurrentSelectedMissionID ?? "");
    }
}
