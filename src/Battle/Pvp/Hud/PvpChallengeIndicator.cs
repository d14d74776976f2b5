namespace Kestrova;

/// <summary>Shows the player's challenge, notices when it is won or lost, and leads over to the next. Before the first one it waits for the other players.</summary>
public sealed class PvpChallengeIndicator : Component
{
    /// <summary>Seconds until the scene has settled.</summary>
    const float IngameDelay = 2;
    const float FirstChallengeDelay = 2;

    /// <summary>Seconds for which an ended challenge stays in sight.</summary>
    const float EndedChallengeDuration = 1.5f;

    const string Countdown = "CountDownTimer_UGUI";

    /// <summary>The dock with all weapons, hidden until play begins.</summary>
    public SceneObject? WeaponAmmoCountObj;

    /// <summary>The challenges' indicators, in the order in which the challenges are played.</summary>
    PvpAchieventIndictorObject[] AchievIndcatorObjects = [];
    int challengeIndex;
    PvpAchieventIndictorObject? _activeChallenge;
    RunningTask? challengeStartTask;

    /// <summary>True while a new challenge is about to begin.</summary>
    bool IsChallengeStarting => challengeStartTask is { HasEnded: false };

    static bool IsMatch => PersistentDataManager.gameMode == GameMode.PVPMode;

    static float ChallengePause => PVP_ChallengesManager.Self.m_PVPCurrentFightData?.ChallengeDiffTime ?? 3;

    protected override void OnCreated() => WeaponAmmoCountObj?.Active = false;

    protected override void OnStarted()
    {
        SetupIndicators();
        Listen(MessageManagerScript.NewChallengeEventList, OnNewChallengeEvent);
        Listen(MessageManagerScript.OnResumeChallengeEvent, OnResumeChallengeEvent);
        Listen(MessageManagerScript.OnPVPChangeIngameScreen, OnResetPvpChallengeAnim);   // the drone was revived
        Listen(MessageManagerScript.UnPauseGameEventList, OnResetPvpChallengeAnim);
        Listen(MessageManagerScript.OnReadyToPlay, ReadyToPlay);
        Listen(PhotonManager.OnCountDownStarted, OnCountDownStarted);
        Listen(PhotonManager.OnCountDownEnded, (_, _, tag) => CloseWaiting(tag));
        if (PhotonManager.IsUserConnectedToRoom)
            After(0, WaitingForOpponents);

        After(IngameDelay, IngameReady);
    }

    void WaitingForOpponents() => PopupSpawner.ShowPleaseWait("Lable_WaitingOpp");

    void IngameReady()
    {
        MessageManagerScript.ReachedIngame();
        if (PhotonManager.IsOfflineMode)
            MessageManagerScript.ReadyToPlay();
    }

    void SetupIndicators()
    {
        var trackers = MissionChallengeManager.Self.GetActiveAnalysts($"{PersistentDataManager.GetCurrentMission()}") ?? [];   // started or not
        AchievIndcatorObjects = [.. trackers.Select((tracker, index) =>
        {
            var element = Owner.Glass($"Challenge_{index}", Look.Amber).Fill().Add<PvpAchieventIndictorObject>();
            element.SetAnalyst(tracker);
            return element;
        })];
        if (trackers is not [var first, ..])
            return;

        AchievIndcatorObjects[0].SetChallengePos(show: true);
        if (PVP_ChallengesManager.Self.GetWeapons(first.m_AchievementPK) is { Count: > 0 } weapons)
            MessageManagerScript.ChangePlayerWeaponLoadout(weapons);
    }

    void ReadyToPlay()
    {
        RUDID_PanelManager.DeactivatePopUp(Countdown);
        WeaponAmmoCountObj?.Active = true;
        MessageManagerScript.PlayInmageAnimation();   // fades in the match's part of the HUD
        StartTask(OnReadyToPVPMatch());
    }

    Steps OnReadyToPVPMatch()
    {
        yield return RealSeconds(FirstChallengeDelay);
        if (AchievIndcatorObjects is [{ analyst: { m_Active: false } first }, ..])
            MissionChallengeManager.Self.ActivateChallenge(first, bActivate: true);
        else
            BeginChallengeAfterPause();
    }

    void OnCountDownStarted(int start, int limit, string tag)
    {
        CancelCall(WaitingForOpponents);
        PopupSpawner.ClosePVPPleaseWait();
        if (IsMatch && tag == PhotonManager.StartMatchTag)
            RUDID_PanelManager.ActivatePopUp(Countdown);
    }

    static void CloseWaiting(string tag)
    {
        PopupSpawner.ClosePVPPleaseWait();
        if (tag == PhotonManager.StartMatchTag)
            RUDID_PanelManager.DeactivatePopUp(Countdown);
    }

    void OnNewChallengeEvent(AnalystScript tracker, AnalystScript? previous)
    {
        if (tracker.m_ActivateContext != ActivationContext.CustomStart)
            return;

        if (PhotonManager.IsUserConnectedToRoom)
            PopupSpawner.ClosePVPPleaseWait();

        var index = SetupIndicator(tracker);
        if (index < 0)
            return;

        if (IsChallengeStarting && challengeIndex > 0)
            AchievIndcatorObjects[challengeIndex - 1].SetChallengePos(show: false);

        challengeIndex = index;
        BeginChallengeAfterPause();
    }

    /// <summary>Makes the challenge the current one. Returns the index of its indicator, or -1.</summary>
    int SetupIndicator(AnalystScript tracker)
    {
        if (!tracker.m_Active)
            MissionChallengeManager.Self.ActivateChallenge(tracker, bActivate: true);

        var index = Array.FindIndex(AchievIndcatorObjects, element => element.analyst?.m_AchievementPK == tracker.m_AchievementPK);
        if (index < 0)
            return index;

        _activeChallenge = AchievIndcatorObjects[index];
        _activeChallenge.SetAnalyst(tracker);
        return index;
    }

    /// <summary>Shows the challenge at <see cref="challengeIndex"/>, the first one too, and begins it after a pause.</summary>
    void BeginChallengeAfterPause()
    {
        challengeStartTask?.Stop();
        if (AchievIndcatorObjects.Length > 0)
            challengeStartTask = StartTask(SetNextChallenge());
    }

    Steps SetNextChallenge()
    {
        if (challengeIndex > 0)
        {
            yield return RealSeconds(EndedChallengeDuration);
            AchievIndcatorObjects[challengeIndex - 1].SetChallengePos(show: false);
            AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_NewChallenge);
        }

        AchievIndcatorObjects[challengeIndex].SetChallengePos(show: true);
        yield return RealSeconds(MathF.Max(0, ChallengePause - EndedChallengeDuration));
        Begin();
    }

    void Begin()
    {
        var element = AchievIndcatorObjects[challengeIndex];
        MissionChallengeManager.Self.LoadNewChallengeWave(element.analyst!);
        element.SetIndicatorActive(true);
    }

    /// <summary>Begins the next challenge at once when the player comes back from a pause, or with a new drone.</summary>
    void OnResetPvpChallengeAnim()
    {
        if (!IsChallengeStarting)
            return;

        challengeStartTask!.Stop();   // else it would begin the challenge a second time
        if (challengeIndex > 0)
            AchievIndcatorObjects[challengeIndex - 1].SetChallengePos(show: false);

        AchievIndcatorObjects[challengeIndex].SetChallengePos(show: true);
        Begin();
    }

    /// <summary>Goes on with this challenge when the player is back in the room.</summary>
    void OnResumeChallengeEvent(AnalystScript tracker)
    {
        if (!IsMatch || tracker.m_ActivateContext != ActivationContext.CustomStart)
            return;

        if (_activeChallenge?.analyst?.m_AchievementPK != tracker.m_AchievementPK)
        {
            var index = SetupIndicator(tracker);
            if (index >= 0)
                challengeIndex = index;
        }

        if (_activeChallenge != null)
            OnResetPvpChallengeAnim();
    }

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() == MissionState.Count_Down)
            return;

        foreach (var element in AchievIndcatorObjects)
            if (element.IsActive && element.UpdateState())
            {
                element.ShowOutcome();
                if (element.failedMission)
                    MessageManagerScript.ChallengeFailedEvent(element.analyst!);
            }
    }
}
