namespace Kestrova;

/// <summary>A match against others is a mission, too: its challenges and the shared clock end it.</summary>
public sealed partial class MissionManagerScript
{
    void ListenToMatch()
    {
        Listen(MessageManagerScript.ChallengeCompletedEventList, OnChallengeEnded);
        Listen(MessageManagerScript.ChallengeFailedEventList, OnChallengeEnded);
        Listen(MessageManagerScript.OnPVPGameResultPreview, OnResultPreview);
        Listen(MessageManagerScript.OnReadyToPlay, startMission);
        Listen(MessageManagerScript.OnPVPGameEnd, PVPGameEnd);
    }

    void StartMatch()
    {
        if (m_WinRules is not [{ m_Condition: WinCondition.CompleteAllChallenges } rule, ..])
            return;

        rule.m_Threshold = 0;   // each challenge has its own target
        rule.m_UnitType = UnitType.None;
        var duration = PVP_ChallengesManager.Self.MissionDuration;
        if (duration < 1)
            return;

        IsPVPTimeExpired = false;
        After(duration - MissionTimeElapsed, MissionLossTimer);   // ends the match for a player who has lost the connection, and the shared clock with it
        MessageManagerScript.MissionIsTimeContrained(duration);   // the HUD shows the time limit
    }

    /// <summary>Ends the match on time for players who came late or have a slow machine, too.</summary>
    static void CheckMatchTime()
    {
        if (!IsMatch || !IsInProgress)
            return;

        var duration = PVP_ChallengesManager.Self.MissionDuration;
        if (duration > 0 && MissionTimeElapsed >= duration)
            EndMatchTime();
    }

    static void EndMatchTime()
    {
        IsPVPTimeExpired = true;
        if (IsInProgress)
            MessageManagerScript.PVPGamePreviewResult(MissionState.PVP_Preview_Result);
    }

    public void PVPGameEnd(MissionState endState) => EndMission(endState, isMatchOver: true);

    static eScreen ShownScreen => PVP_ChallengesManager.Self.MultiplayerData.currentScreen;

    /// <summary>Ends this player's flight, and shows how the others do until the match ends.</summary>
    public void OnResultPreview(MissionState state)
    {
        if (!IsMatch || !PhotonManager.IsInitialized)
            return;

        var isPlaying = ShownScreen <= eScreen.MatchStart;   // which lasts for the whole flight
        if (!IsInProgress && !(state == MissionState.PVP_Preview_Result && isPlaying))
            return;

        IsPVPTimeExpired |= PhotonManager.IsUserConnectedToRoom
            && MissionTimeElapsed >= PVP_ChallengesManager.Self.MissionDuration;
        var isTimeOver = IsPVPTimeExpired && isPlaying && IsInProgress;
        SetState(state);

        var mustSee = isTimeOver || Rudid?.Get<HealthScript>() is { m_Health: <= 0 };
        if (PhotonManager.IsOfflineMode)
        {
            if (isPlaying)
                Show(eScreen.ResultPreview, forAll: false, isForced: true);
        }
        else if (PhotonManager.Instance?.CurrentScreen is { cs: var screenForAll })
        {
            if (screenForAll <= eScreen.ResultPreview)
                Show(eScreen.ResultPreview, forAll: isTimeOver, isForced: mustSee);
        }
        else if (ShownScreen is >= eScreen.Ingame and <= eScreen.MatchStart)
            Show(eScreen.ResultPreview, forAll: false, isForced: mustSee);
    }

    static void Show(eScreen screen, bool forAll, bool isForced) =>
        PhotonManager.SwitchToScreen(screen, forAll: forAll, isForced: isForced);

    /// <summary>Takes this player out of the match. The others fly on.</summary>
    public static void LeaveMatch()
    {
        if (PhotonConnectionHandler.Instance is { } session)
            session.GiveUp();
        else
            Show(eScreen.MatchEnd, forAll: false, isForced: true);
    }

    /// <summary>Ends a match without others: nobody else does.</summary>
    static void EndMatchIfOffline()
    {
        if (PhotonManager.IsOfflineMode && ShownScreen <= eScreen.ResultPreview)
            Show(eScreen.MatchEnd, forAll: false, isForced: true);
    }

    void OnChallengeEnded(AnalystScript challenge)
    {
        if (IsInProgress && PhotonManager.IsOfflineMode && PVP_ChallengesManager.Self.MultiplayerData.IsMyTargetAchieved)
            MessageManagerScript.PVPGamePreviewResult(MissionState.PVP_Preview_Result);
    }
}
