namespace Kestrova;

/// <summary>
/// Sends the score of a live event's flight, and asks the player what to do when that fails. The score was kept at the landing, so it is sent
/// again when the boards are next read, whatever the player answers.
/// </summary>
public sealed class LiveEventResult : Component
{
    /// <summary>Seconds to wait for a reply.</summary>
    const float ReplyTimeout = 15;

    /// <summary>The server has the score, or the player no longer waits for that.</summary>
    public bool m_bISScoreSubmitProcessComplete { get; private set; }

    /// <summary>The board shows the player with this score.</summary>
    public bool IsPlaced { get; private set; }

    bool isAsking;

    static EventManager Events => HV_AsyncController.EventManager;
    static EventData? CurrentEvent => Events.currentEvent;

    protected override void OnCreated()
    {
        Events.IsSendingResult = true;
        Listen(EventData.OnScoreUpdatedEvent, OnBoard);
        Listen(EventData.OnScoreMissmatchedEvent, (_, _, _) => ShowProblem("Label_Caution", "Server_error_Msg", SendScoreForParallelEvent));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresSuccessEvent, (_, tag) =>
        {
            var isSeasonScore = tag?.Contains(EventData.GoobalScoreSubmittTag) == true;
            if (isSeasonScore)
                Complete();
        });
        Listen(HV_AsyncMultiplayer.OnSendSessionFailureEvent, (_, _, tag) => Fail(tag, "Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnGetNearByGameScoresFailureEvent, (_, _, tag) => Fail(tag, "Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresFailureEvent, (_, _, tag) => Fail(tag, "Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, tag) => Fail(tag, "Label_Caution", "Server_error_Msg"));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, tag) => Fail(tag, "Label_NotConnectedTitle", "Event_ScoreKept"));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, _) => End("Label_UnderMaintenance_Title", "Event_ScoreKept"));
    }

    protected override void OnDestroyed() => Complete();

    /// <summary>Sends the score to the event that was just flown.</summary>
    public void SendScoreForParallelEvent()
    {
        if (m_bISScoreSubmitProcessComplete)
            return;

        if (CurrentEvent is not { league: not null } liveEvent || !HV_AsyncMultiplayer.IsInitialized)
            Complete();
        else if (liveEvent.IsOver)
            EndTooLate();
        else if (Events.Send(liveEvent))
            RestartTimeout();
        else
            Complete();
    }

    void RestartTimeout()
    {
        StopTask(nameof(GiveUp));
        StartTask(GiveUp());
    }

    Steps GiveUp()
    {
        yield return RealSeconds(ReplyTimeout);
        if (!isAsking)
            Complete();
    }

    void OnBoard(EventData liveEvent, HV_GameScores scores)
    {
        if (m_bISScoreSubmitProcessComplete || liveEvent != CurrentEvent || scores.id != liveEvent.RankedBoard?.id || scores.you is not { DidPlayed: true } you)
            return;

        if (!IsPlaced && liveEvent.Status == HV_LeagueStatus.Started)
            Report(liveEvent.modeData.EventConfig, you.rank);

        IsPlaced = true;
        if (!isAsking && Events.currentSeasonEvent is not { bSubmitInProcess: true })
            Complete();
    }

    static void Report(string eventName, long rank)
    {
        if (rank <= 100)
            HVAdjustSDKManager.Event_Top100(eventName, rank);
        else if (rank <= 1000)
            HVAdjustSDKManager.Event_Top1000(eventName, rank);
    }

    void Fail(string? tag, string title, string body)
    {
        if (CurrentEvent?.league is not { } league || tag is null)
            return;

        var isFlightScore = tag.Contains(EventData.ParallelScoreSubmittTag);
        var isSeasonScore = tag.Contains(EventData.GoobalScoreSubmittTag);
        if (isFlightScore)
            ShowProblem(title, body, SendScoreForParallelEvent);
        else if (isSeasonScore || tag == EventManager.BoardTag(CurrentEvent))
            ShowProblem(title, body, () =>
            {
                RestartTimeout();
                Events.GetLeaderboards(CurrentEvent);
            });
    }

    /// <summary>Asks the player whether to try again; one question at a time.</summary>
    void ShowProblem(string title, string body, Action retry)
    {
        if (isAsking || m_bISScoreSubmitProcessComplete)
            return;

        if (CurrentEvent is { IsOver: true })
        {
            EndTooLate();
            return;
        }

        isAsking = true;
        PopupSpawner.ClosePleaseWait();
        D_Panel_SimpleYesNo.Open(title, body, () => Answer(() =>
        {
            PopupSpawner.ShowPleaseWait();
            retry();
        }), () => Answer(Complete), yesLabel: "Label_StoreRetry", noLabel: "Label_NotNow");
    }

    void Answer(Action next)
    {
        isAsking = false;
        next();
    }

    /// <summary>Promises a prize only to players who had won one before this flight.</summary>
    void EndTooLate() => End("Event_Over_Title", CurrentEvent?.Prize is null ? "Event_Over_TooLate" : "Event_Over_Body");

    void End(string title, string body)
    {
        if (m_bISScoreSubmitProcessComplete)
            return;

        Complete();
        D_Panel_SimpleOk.Open(title, body, backKeyAnswers: true);
    }

    void Complete()
    {
        if (m_bISScoreSubmitProcessComplete)
            return;

        m_bISScoreSubmitProcessComplete = true;
        if (HV_AsyncController.Exists)
            Events.IsSendingResult = false;

        PopupSpawner.ClosePleaseWait();
    }
}
