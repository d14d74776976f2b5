namespace Kestrova;

/// <summary>Takes the mission from the briefing to the first second of play.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Seconds after which the mission begins by itself.</summary>
    const float InfoTime = 5;

    bool hasStarted;
    bool canLose = true;

    /// <summary>False in a mission that teaches, until the player has won it once and learnt its lesson.</summary>
    public bool CanLose => hasStarted ? canLose : PersistentDataManager.IsMissionLearnt(lesson: SaveState);

    /// <summary>Opens the popup in which the crew explains the mission, and then starts play.</summary>
    void OpenBriefing()
    {
        if (Currentmissiondata is not { } mission)
        {
            ShowMissionInfo();
            return;
        }

        D_Panel_IngameMissionBrefing.SetPopUpInformation(mission.InfoKey, StartAfterBriefing);
        RUDID_PanelManager.ActivatePopUp("CanvasIngameMissionBrefingPopUp_UGUI");
    }

    /// <summary>Starts play without the popup of <see cref="ShowMissionInfo"/>, which would repeat the briefing.</summary>
    void StartAfterBriefing()
    {
        ShowLures();
        startMission();
    }

    static void ShowLures()
    {
        foreach (var lure in Scene.GetAll<DistractTriggerScript>())
            lure.StartDistractIdelVFX();
    }

    /// <summary>Opens the popup that only lists the mission's goals, and then starts play.</summary>
    public void ShowMissionInfo()
    {
        ShowLures();
        D_Panel_IngameMissionInfo.SetPopupInformation(Currentmissiondata, InfoTime, startMission);
        RUDID_PanelManager.ActivatePopUp("CanvasIngameMissionInfoPopup_UGUI");
    }

    /// <summary>Starts play, once: both the information and the countdown of a match may ask for it.</summary>
    public void startMission()
    {
        if (hasStarted)
            return;

        hasStarted = true;
        ReleaseIntroCamera();
        DoorController.OnDoorOpenEvent.Raise();

        SetState(MissionState.InProgress);
        StartClock();
        SendToUnits(true, "OnSetActive", "OnControllMovement");
        MessageManagerScript.MissionStartEvent();

        canLose = PersistentDataManager.IsMissionLearnt(SaveState);
        if (!canLose)
            PersistentDataManager.RepeatLesson(SaveState);

        MessageManagerScript.OnIngameFtueStartEvent();
        if (IsMatch)
            StartMatch();
        else
        {
            WatchWinRules();
            StartTask(FaceEnemy());
        }

        if (canLose)
            WatchLossRules();

        MessageManagerScript.AchievementActivationEvent(ActivationContext.MissionStart);
        MessageManagerScript.OnIntroSequnceStartedEvent(false);
    }

    void WatchWinRules()
    {
        AlliesRescued = null;
        foreach (var rule in m_WinRules)
            if (rule.m_Condition is WinCondition.AlliesAtPoint or WinCondition.AlliesRescued)
                WatchPoints();
            else if (rule.m_Condition == WinCondition.TimeExpired)
            {
                if (!IsPending(MissionWinTimer))
                {
                    winTime = rule.m_Threshold;
                    After(winTime, MissionWinTimer);
                }

                MessageManagerScript.MissionIsTimeContrained(rule.m_Threshold);
            }
    }

    void WatchLossRules()
    {
        foreach (var rule in m_LossRules)
            if (rule.m_Condition == LossCondition.EnemyAtPoint)
                WatchPoints();
            else if (rule.m_Condition == LossCondition.TimeExpired)
            {
                lossTime = rule.m_Threshold;
                After(lossTime, MissionLossTimer);
                MessageManagerScript.MissionIsTimeContrained(rule.m_Threshold);
            }
    }
}
