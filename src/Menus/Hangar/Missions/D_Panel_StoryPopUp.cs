namespace Kestrova;

/// <summary>The briefing before a mission of the day or of a live event.</summary>
public sealed partial class D_Panel_StoryPopUp : Q_Panel
{
    sealed record Inputs(MissionStaticData? Mission = null, EventData? Event = null);

    Button startButton = null!;

    /// <summary>Sets the mission that the next popup is about; null for the current one.</summary>
    public static void SetMissionData(MissionStaticData? data) => popup.Next = popup.Next with { Mission = data };
    public static void SetLeEvent(EventData? _event) => popup.Next = popup.Next with { Event = _event };

    static bool IsLiveEvent => PersistentDataManager.gameMode == GameMode.LEMode;
    static bool IsDailyMission =>
        PersistentDataManager.gameMode == GameMode.DailyMissionMode && HVGameVariable.Instance.isDailyMissionEnable;

    /// <summary>Hides the button that starts the mission, for players who only want to read.</summary>
    public void DisableContinueBtn() => startButton.Owner.Active = false;

    void Continue()
    {
        if (IsLiveEvent && !Utility.CheckInternetConnectionWithOutHittingURL())
        {
            D_Panel_SimpleOk.Open("Label_NotConnectedTitle", "Label_NotConnectedBody", Quit, backKeyAnswers: true);
            return;
        }

        if (IsLiveEvent && HV_AsyncController.EventManager.currentEvent is { IsOpen: false } closedEvent)
        {
            LeaveMission();
            EventEntryProcess.ShowClosed(closedEvent);
            return;
        }

        if (MissionLaunch.Start(IsDailyMission ? DailyMissionManager.Instance.TakeAttempt : null))
            PersistentDataManager.SetMissionVisited(PersistentDataManager.GetCurrentMissionStaticData());
    }

    void LeaveMission()
    {
        DailyMissionManager.Leave();
        EventMission.Deselect();
        OnClose();
    }

    void Quit()
    {
        OnClose();
        RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);
    }
}
