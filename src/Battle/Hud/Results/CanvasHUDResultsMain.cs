namespace Kestrova;

/// <summary>Ends every mission: pays it, says how it went, and leads back into it or to the menu.</summary>
public sealed partial class CanvasHUDResultsMain : Q_Panel
{
    public const string Name = "CanvasHUDResults";

    /// <summary>Seconds that the panels wait for the score of a live event.</summary>
    const float MaxScoreWait = 8;

    const float ReportDelay = 2;

    MissionResult result = null!;
    CanvasHUDResultsEnd canvasEnd = null!;
    CanvasHUDResultsProgress canvasProgress = null!;
    Button continueButton = null!;
    Button restartButton = null!;
    Button shareButton = null!;
    LiveEventResult? _liveEventRst;

    /// <summary>Both panels have been shown.</summary>
    bool resultsFinished;

    static GameMode Mode => PersistentDataManager.gameMode;
    static bool IsDailyMission => Mode == GameMode.DailyMissionMode;

    /// <summary>False once the day or the event is over, which can happen while the player looks at the results.</summary>
    static bool CanFlyAgain => IsDailyMission ? DailyMissionManager.Instance.CanFlyAgain
        : Mode != GameMode.LEMode || HV_AsyncController.EventManager.currentEvent is not { IsOpen: false };

    static float Duration => StatManagerScript.GetStat(StatsKey.MissionDuration);

    protected override void OnStarted()
    {
        HVProgressBar.HideProgressBar();
        result = new(PersistentDataManager.GetCurrentMissionStaticData(), MissionManagerScript.GetMissionState(), Mode);
        result.Pay();
        LastDefeat.Update(result, Player.Drone?.Get<FlightRecorder>());
        shareButton.Owner.Active = result.IsWon;
        if (Mode == GameMode.LEMode)
        {
            _liveEventRst = Owner.Add<LiveEventResult>();
            _liveEventRst.SendScoreForParallelEvent();
        }

        Rudid_AdManager.Instance.ShowInterstitial(result.IsWon ? AdPlacements.level_complete : AdPlacements.level_failed);
        PlaySounds();
        MessageManagerScript.ToggleDownloadText(false);   // nothing listens
        if (PluginKeyMaster.Instance.OnlineMode && Util.IsNetworkAvailable())
            GameSync.SaveGameOnServer();

        PersistentDataManager.SendPlayerStatsToGOW();
        StartTask(ShowResults());
        After(ReportDelay, ResultHVA);
    }

    /// <summary>Lets R begin another try before the buttons are there.</summary>
    protected override void OnFrame()
    {
        restartButton.Owner.Active = CanFlyAgain;
        if (!canvasProgress.Owner.Active && Keys.TakePress(Key.R))
            OnButton_Restart();
    }

    void PlaySounds()
    {
        AudioManagerScript.PlayAudioClipByName(result.IsWon ? AudioManagerScript.CLIP_NAME_RESULTS_WIN_STINGER
            : AudioManagerScript.CLIP_NAME_RESULTS_LOSE_STINGER);
        AudioManagerScript.PlayMusic(result.IsWon ? MusicTypes.ResultsScreenWin : MusicTypes.ResultsScreenLose, 0.3f);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
    }

    Steps ShowResults()
    {
        yield return Until(StartTask(canvasEnd.DelayedEndMission(result)));   // shows victory or defeat
        for (var secondsLeft = MaxScoreWait; IsScoreUnderWay && secondsLeft > 0; secondsLeft -= Time.RealDelta)
            yield return NextFrame;

        canvasProgress.EnableProgress(result, Duration, _liveEventRst);
        yield return NextFrame;
        resultsFinished = true;
        continueButton.Usable = true;
    }

    /// <summary>True while a live event's score is being sent: leaving now would lose it.</summary>
    bool IsScoreUnderWay => _liveEventRst is { m_bISScoreSubmitProcessComplete: false };

    /// <summary>Flies the mission again. A drone that is too damaged for that goes home: the menu offers to repair it.</summary>
    void OnButton_Restart()
    {
        if (RudidRepairController.CanShowReapirPopup(PersistentDataManager.GetCurrentRudidPK()))
        {
            Leave();
            return;
        }

        if (IsScoreUnderWay)
        {
            PopupSpawner.ShowPleaseWait();
            return;
        }

        if (result.Mission is not { } mission || !CanFlyAgain)
            return;

        if (IsDailyMission && !DailyMissionManager.Instance.TakeAttempt())
            return;

        Rudid_Analytics_Adapter.TrackMissionResultWithChallengesEvent(
            result.IsWon ? AnalyticEvents.Mission_Victory : AnalyticEvents.Mission_Failed, mission, Duration, "Restart");
        Q_Event.Log(Q_EventId.ANALYTICS, "PlayGame");
        Prefs.Set(LoadingScene.NextSceneKey, mission.sceneName);
        Prefs.Set(LoadingScene.NextPlaceKey, mission.sceneArtName);
        Time.Scale = 1;
        Scene.Load("loading");
    }

    void OnButton_Continue()
    {
        if (!resultsFinished)
            return;

        ReportLesson("_Continue");
        Leave();
    }

    void Leave()
    {
        if (IsScoreUnderWay)
        {
            PopupSpawner.ShowPleaseWait();
            return;
        }

        if (Mode is GameMode.StoryMode or GameMode.ChallengMode)
        {
            var nextScreen = PersistentDataManager.FtueNextScene;
            Prefs.Set(Q_StateManager.NextScreenKey, nextScreen == "" ? "CanvasMenuHanger" : nextScreen);
            PersistentDataManager.FtueNextScene = "";
        }
        else if (IsDailyMission)
            Prefs.Set(Q_StateManager.NextScreenKey, RUDID_PanelManager.HomeScreenName);
        else if (Mode == GameMode.LEMode)
            Prefs.Set(Q_StateManager.NextScreenKey, "LeveEventScreen_UGUI");

        Time.Scale = 1;
        Scene.Load("loading");
    }
}
