namespace Kestrova;

/// <summary>The player's own way through the challenges. The next one begins only when the room has confirmed the end of the previous one.</summary>
public sealed partial class PVP_ChallengesManager
{
    /// <summary>A change that couldn't be sent, because the room was lost.</summary>
    (AnalystScript Challenge, PVP_CHALLENGE_STATUS Status)? cached;

    /// <summary>The ended challenge that the room hasn't confirmed yet.</summary>
    (string Key, AnalystScript Challenge, PVP_CHALLENGE_STATUS Status)? unconfirmed;

    void ToggleChallengeEvents(bool listens)
    {
        MessageManagerScript.OnSetupPVPMissionEvent.AddOrRemove(OnSetupPVPMission, listens);
        MessageManagerScript.NewChallengeEventList.AddOrRemove(OnChallengeActivated, listens);
        MessageManagerScript.ChallengeCompletedEventList.AddOrRemove(OnChallengeCompleted, listens);
        MessageManagerScript.ChallengeFailedEventList.AddOrRemove(OnChallengeFailed, listens);
        MessageManagerScript.ChallengeSkippedEventList.AddOrRemove(OnChallengeSkipped, listens);
        MessageManagerScript.MissionEndEventList.AddOrRemove(OnMissionEndEvent, listens);
        PVP_GameStateData.OnDataUpdatedResponse.AddOrRemove(OnDataUpdatedResponse_GameState, listens);
        PhotonManager.OnFrameEnded.AddOrRemove(OnFrameEnded, listens);
    }

    void OnFrameEnded()
    {
        if (PhotonManager.IsOfflineMode)
        {
            OnDataUpdatedResponse_GameState(MultiplayerData.MyActorNumber, unconfirmed?.Key ?? "");   // nobody else has to hear of it
            return;
        }

        MultiplayerData.SendChanges();
        WageringManager.SendChanges();
    }

    void OnMissionEndEvent(MissionState endState) => MultiplayerData.CalculateResult();

    void OnChallengeActivated(AnalystScript analyst, AnalystScript? prevAnalyst) => SetChallengeStatus(analyst, PVP_CHALLENGE_STATUS.InProgress);
    void OnChallengeCompleted(AnalystScript analyst) => SetChallengeStatus(analyst, PVP_CHALLENGE_STATUS.Completed);
    void OnChallengeFailed(AnalystScript analyst) => SetChallengeStatus(analyst, PVP_CHALLENGE_STATUS.Failed);

    void OnChallengeSkipped(string achievementPK)
    {
        if (GetAnalyst(achievementPK) is { } analyst)
            SetChallengeStatus(analyst, PVP_CHALLENGE_STATUS.Skipped);
    }

    public void SetChallengeStatus(AnalystScript analyst, PVP_CHALLENGE_STATUS status)
    {
        var index = missionChallengeList.FindIndex(challenge => challenge.pk == analyst.m_AchievementPK);
        if (index < 0 || PersistentDataManager.gameMode != GameMode.PVPMode)
            return;

        cached = (analyst, status);
        if ((!PhotonManager.IsUserConnectedToRoom && !PhotonManager.IsOfflineMode) || MultiplayerData.MyPlayerGameState is not { } state)
            return;

        cached = null;
        state.AddChallenge(analyst.ElapsedTime, index, status);
        if (!state.IsDirty)
            return;

        if (status == PVP_CHALLENGE_STATUS.InProgress)
        {
            CurrentIndex = state.pki;
            if (CurrentIndex == 0)
                PhotonManager.SwitchToScreen(eScreen.MatchStart);
        }

        var key = state.SendToServer(bUpdateNow: true);
        if (status >= PVP_CHALLENGE_STATUS.Completed)
            unconfirmed = (key, analyst, status);
    }

    /// <summary>Sends the change that waited until the player was back in the room.</summary>
    public void SetCachedChallengeStatus()
    {
        if (cached is { } change)
            SetChallengeStatus(change.Challenge, change.Status);
    }

    void OnDataUpdatedResponse_GameState(int actorNumber, string responseKey)
    {
        if (unconfirmed is not { } ended || ended.Key == "" || ended.Key != responseKey)
            return;

        unconfirmed = null;
        var status = ended.Status;
        if (status == PVP_CHALLENGE_STATUS.Skipped)
            return;

        PersistentDataManager.StatsPVP.UpdateChallenge(status == PVP_CHALLENGE_STATUS.Completed);
        if (status == PVP_CHALLENGE_STATUS.Completed)
            MultiplayerData.MyPlayerScoreData?.SetScore(MultiplayerData.MyPlayerGameState, bUpdateNow: true);

        MissionChallengeManager.Self.ActivateNextChallenge(ended.Challenge, status == PVP_CHALLENGE_STATUS.Failed);
    }

    void ForgetProgress()
    {
        cached = null;
        unconfirmed = null;
    }
}
