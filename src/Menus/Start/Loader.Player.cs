namespace Kestrova;

/// <summary>The second half of the start, once the player's progress is loaded.</summary>
public sealed partial class Loader
{
    const string FirstMission = "Challenge_T1_C1";

    /// <summary>Seconds for which the title stays before a new player's first mission.</summary>
    const float FirstMissionDelay = 5;

    /// <summary>Seconds that the shop's advertising pictures may take.</summary>
    const float PicturesTimeout = 2;

    /// <summary>Seconds between two checks whether the shop and its pictures are ready.</summary>
    const float ShopCheckInterval = 0.5f;

    public event Action? OnInitCompleteEvent;

    void OnInitComplete()
    {
        HV_DailyReward.Instance.Initilize();
        MoreGameController.Instance.Initilize();
        LoadoutScreenOfferManager.Instance.setupData();
        OfferManager.Instance.Initialize();
        OneTimeOfferManager.Init();
        if (HVGameVariable.Instance.EnableRudidRepairFeature)
            RudidRepairController.Init();

        PlayerEnergyController.Init();
        RecommendationSystemController.Init();
        GameUnitIntroController.Init();
        StartTask(SetupMission());   // completes the start of the game
    }

    /// <summary>Completes the start of the game: the shop, payments that are owed, the login and the first scene.</summary>
    Steps SetupMission()
    {
        var player = PersistentDataManager.playerData!;
        player.SessionCount++;
        yield return EndOfFrame;
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.GENERIC_PN, clearAll: true);
        GameInitChecker.isGameInitialized = true;

        Resources.Template("IAPStore")?.New();
        while (!(IAPStoreManagerScript.Exists && IAPStoreManagerScript.Get!.ISInitalizeHVP))
            yield return Seconds(ShopCheckInterval);

        Resources.Template("FacebookObj")?.New();
        PersistentDataManager.InitPromotionEvent();
        yield return Seconds(ShopCheckInterval);
        for (var waited = 0f; waited <= PicturesTimeout && !ArePicturesReady(); waited += ShopCheckInterval)
            yield return Seconds(ShopCheckInterval);

        Prefs.Set("TimesLoggedIn", Prefs.GetInt("TimesLoggedIn") + 1);
        if (!Prefs.Has(AccountInvitation.VisitsKey))
            Prefs.Set(AccountInvitation.VisitsKey, 0);

        OnInitCompleteEvent?.Invoke();
        ReportStart(player);
        if (HVGameVariable.Instance.isDailyMissionEnable)
            DailyMissionManager.Instance.LoadDailyMissionData();
        else
            player.DailyMissionDataString = "";

        MissionResult.PayOwed();
        MatchDeposit.PayBack();
        MatchPrize.PayOutstandingPrize();
        Rudid_AdManager.Instance.ShowInterstitial(AdPlacements.game_launch);
        if (WantsToLogIn)
            yield return Until(StartTask(LogIn()));

        OpenFirstScene();
    }

    static bool ArePicturesReady() => PersistentDataManager.m_PromotionEvent?.IsDownloadDone() != false;

    /// <summary>Asks for an account. If it has progress, the game starts anew with that; otherwise the start goes on.</summary>
    Steps LogIn()
    {
        WantsToLogIn = false;
        HVProgressBar.HideProgressBar();
        RUDID_PanelManager.ActivatePopUp(RUDID_PanelManager.HaveAccountPopupName);
        while (Q_StateManager.self!.IsPopupActive)
            yield return EndOfFrame;

        HVProgressBar.ShowFrameProgressBar();
    }

    static void ReportStart(PlayerData player)
    {
        Rudid4HVA.Game_Lunch();
        Rudid4HVA.SessionStart();
        Rudid4HVA.PlayerProfile();
        Rudid4HVA.Login(string.IsNullOrEmpty(player.facebookId) ? HVENUM.DefaultLogin : HVENUM.FaceBookLogin);
        HVGameOfWhalesManager.SendUserEventData(new()
        {
            ["DeviceID"] = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            ["CurrentUserLevel"] = PersistentDataManager.GetPlayerLevel(),
            ["UnLockedDrones_Count"] = player.unlockedDrones.Count,
            ["UnlockedWeapons_Count"] = player.unlockedWeapons.Count,
        });
        Rudid_Analytics_Adapter.TrackDronesProfileEvent();
        Rudid_Analytics_Adapter.TrackWeaponProfileEvent();
        Rudid_Analytics_Adapter.TrackEnhancementProfileEvent();
    }

    void OpenFirstScene()
    {
        if (skipFTUE || PersistentDataManager.AreLessonsSkipped || PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_ImminentThreat)
            || PersistentDataManager.CheckMissionEventCompleted(FirstMission))
        {
            PersistentDataManager.SetFTUETutorialStateComplete(eFTUE_SAVE_STATE.First_ImminentThreat);
            LoadIntoScene(nextSceneName);
        }
        else
            StartTask(SetupTutorialMission());
    }

    Steps SetupTutorialMission()
    {
        yield return Seconds(FirstMissionDelay);
        PersistentDataManager.SetCurrentMission(FirstMission);
        if (PluginKeyMaster.Instance.OnlineMode)
            GameSync.SaveGameOnServer();

        var mission = StaticDataFinder.GetMission(FirstMission) is { } first && Scene.CanLoad(first.sceneName) ? first : null;
        Prefs.Set(LoadingScene.NextSceneKey, mission?.sceneName ?? "");
        Prefs.Set(LoadingScene.NextPlaceKey, mission?.sceneArtName ?? "");
        LoadIntoScene(mission is null ? nextSceneName : "loading");
    }

    static void LoadIntoScene(string sceneToLoad)
    {
        Scene.Load(sceneToLoad);
        Screen.KeepAwake(false);
    }
}
