namespace Kestrova;

/// The player's own way through the challenges. The next one begins only when the room has heard of the end of the last.
public sealed partial class PVP_ChallengesManager
{
    /// A change from when there was no room to tell.
    (AnalystScript Challenge, PVP_CHALLENGE_STATUS Status)? cached;

    /// The ended challenge whose arrival is awaited.
    (string Key, AnalystScript Challenge, PVP_CHALLENGE_STATUS Status)? awaited;

    void ListenToChallenges(bool listens)
    {
        Toggle(MessageManagerScript.OnSetupPVPMissionEvent, OnSetupPVPMission);
        Toggle(MessageManagerScript.NewChallengeEventList, OnChallengeActivated);
        Toggle(MessageManagerScript.ChallengeCompletedEventList, OnChallengeCompleted);
        Toggle(MessageManagerScript.ChallengeFailedEventList, OnChallengeFailed);
        Toggle(MessageManagerScript.ChallengeSkippedEventList, OnChallengeSkipped);
        Toggle(MessageManagerScript.MissionEndEventList, OnMissionEndEvent);
        Toggle(PVP_GameStateData.OnDataUpdatedResponse, OnDataUpdatedResponse_GameState);
        Toggle(PhotonManager.OnStepped, OnStepped);

        void Toggle<TCall>(SignalOf<TCall> signal, TCall call) where TCall : Delegate
        {
            if (listens)
                signal.Add(call);
            else
                signal.Remove(call);
        }
    }

    void OnStepped()
    {
        MultiplayerData.Tell();
        WageringManager.Tell();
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
        var at = missionChallengeList.FindIndex(challenge => challenge.pk == analyst.m_AchievementPK);
        if (at < 0 || PersistentDataManager.gameMode != GameMode.PVPMode)
            return;
        cached = (analyst, status);
        if (!PhotonManager.IsUserConnectedToRoom || MultiplayerData.MyPlayerGameState is not { } state)
            return;
        cached = null;
        state.AddChallenge(analyst.ElapsedTime, at, status);
        if (!state.IsDirty)
            return;
        if (status == PVP_CHALLENGE_STATUS.InProgress)
        {
            CurrentIndex = state.pki;
            if (CurrentIndex == 0)
                PhotonManager.SwitchToScreen(new(eScreen.MatchStart, eScreen.None, 0, 0, 0, false, false));
        }
        var key = state.SendToServer(true, false, false);
        if (status >= PVP_CHALLENGE_STATUS.Completed)
            awaited = (key, analyst, status);
    }

    /// Once the player is back in the room.
    public void SetCachedChallengeStatus()
    {
        if (cached is var (analyst, status))
            SetChallengeStatus(analyst, status);
    }

    void OnDataUpdatedResponse_GameState(int actorNumber, string responseKey)
    {
        if (awaited is not var (key, analyst, status) || key == "" || key != responseKey)
            return;
        awaited = null;
        if (status == PVP_CHALLENGE_STATUS.Skipped)
            return;
        PersistentDataManager.StatsPVP.UpdateChallenge(status == PVP_CHALLENGE_STATUS.Completed);
        if (status == PVP_CHALLENGE_STATUS.Completed)
            MultiplayerData.MyPlayerScoreData?.SetScore(MultiplayerData.MyPlayerGameState, true, false);
        MissionChallengeManager.Self.ActivateNextChallenge(analyst, status == PVP_CHALLENGE_STATUS.Failed);
    }

    void ForgetProgress() => (cached, awaited) = (null, null);
}
