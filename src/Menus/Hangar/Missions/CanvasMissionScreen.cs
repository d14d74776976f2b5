namespace Kestrova;

/// <summary>The campaign: a map for each tier, the missions on it, and the way into them.</summary>
public sealed partial class CanvasMissionScreen : Q_Panel
{
    public const string Name = "CanvasMissionScreen";

    static readonly CurrentInstance<CanvasMissionScreen> instance = new();

    public static CanvasMissionScreen? Instance => instance.Value;

    /// <summary>The missions of each tier that is shown, in the order of the catalogue.</summary>
    SortedDictionary<eCampaignType, List<MissionStaticData>> missionCampaignList = [];
    readonly List<MissionCampaign> pages = [];

    /// <summary>The index of the current mission's page.</summary>
    int currentCampaignIndex;

    /// <summary>The index of the page in the middle, which shows the map of one tier.</summary>
    public int GetScelectCampaign { get; private set; }

    static PlayerData Progress => PersistentDataManager.playerData!;
    static PlayerModeData Mode => PersistentDataManager.GetModeData!;

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.Value = this;
        Listen(MessageManagerScript.OnMissionSelectedAction, OnMissionSelected);
        Listen(MessageManagerScript.NewSelectedMissionEventList, _ => UpdateNavigation());
        Listen(MessageManagerScript.NextMissionSelectedList, NextMissionSelected);
        Listen(MessageManagerScript.OnRefreshRecommandationPanel, ShowRepair);   // the player may have changed the drone
        Listen(MessageManagerScript.OnChangeSortingLayerAction, ChangeLayer);
        Listen(MessageManagerScript.OnMissionSelctionObj, isMarked =>   // marks the tab of the current mode, or no tab
        {
            if (isMarked)
                UpdateNavigation();
            else
                modes.Show(null);
        });
        Listen(MessageManagerScript.ConfirmChallengeSkip, SkipChallengeConfirmed);
        Listen(MessageManagerScript.CancelChallengeSkip, challenge => ReportSkip(challenge, "Cancel"));
    }

    protected override void OnStarted()
    {
        MessageManagerScript.OnFTUEProgressionEvent();
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        if (FtueManager.IsFirstStoryMissionOffered && !PersistentDataManager.CheckMissionEventJustCompleted(PersistentDataManager.GetCurrentMissionStaticData()))
            CampaignProgress.Choose(StaticDataFinder.GetMission(Mission.Story_T1_M1)!);

        var chosenMission = Utility.ParseEnum(Mission.None, Mode.CurrentSelectedMissionID);
        if (chosenMission != Mission.None)
            PersistentDataManager.SetCurrentMission($"{chosenMission}");

        Progress.MissionNavigationList?.RemoveAll(entry => StaticDataFinder.GetMission(entry.SelectedMission)?.IsWon() == true);
        ShowCurrentMission();
        ProcessStoryPostPopup();   // after a victory, goes on to the next mission
    }

    /// <summary>Has the maps drawn on another core, before the screen is asked for.</summary>
    public static void PrepareMaps()
    {
        foreach (var map in GroupMissionsByTier().Keys.Select(MissionCampaign.MapOf).Except(Resources.Pictures.Select(picture => picture.Name)))
            PictureRecipe.Preload(map);
    }

    static SortedDictionary<eCampaignType, List<MissionStaticData>> GroupMissionsByTier() => new(StaticDataFinder.GetAllMissions()
        .Where(mission => mission.eTierNumber is not eCampaignType.NONE and <= PersistentDataManager.MAXTIER)
        .GroupBy(mission => mission.eTierNumber).ToDictionary(tier => tier.Key, tier => tier.ToList()));

    void ShowCurrentMission()
    {
        var current = PersistentDataManager.GetCurrentMission();
        var index = pages.FindIndex(page => missionCampaignList[page.tier].Exists(mission => mission.missionPkAsEnum == current));
        if (index >= 0)
        {
            GetScelectCampaign = index;
            currentCampaignIndex = index;
            EnterTier(pages[index].tier);
        }

        After(0.1f, UpdateCampaign);   // by then the maps have their places
        pages.ElementAtOrDefault(currentCampaignIndex)?.ShowDefaultData(isCheckTierLock: true);   // shows the current mode's missions
    }

    void UpdateCampaign()
    {
        maps.Offset = GetPageOffset(currentCampaignIndex);
        isPlaced = true;
        UpdateNavigation();
    }

    static void EnterTier(eCampaignType tier)
    {
        Mode.CurrentTier = tier;
        PersistentDataManager.SetMaxMissionCompletedData();   // raises the player's highest tier
    }

    void OnMissionSelected(MissionStaticData mission, SceneObject? entry, int pageIndex)
    {
        PersistentDataManager.SetCurrentMission(mission.pk);
        Mode.CurrentSelectedMissionID = mission.pk;
        GetScelectCampaign = pageIndex;
        currentCampaignIndex = pageIndex;
    }

    protected override void OnFrame()
    {
        if (isPlaced && !maps.IsMoving && NearestIndex != GetScelectCampaign)
            OnCenterToItem(NearestIndex);
    }

    void OnCenterToItem(int index)
    {
        pages[index].ShowDefaultData(isCheckTierLock: true);
        GetScelectCampaign = index;
        frontLineTabBadge.Active = false;
        UpdateNavigation();
    }

    void SkipChallengeConfirmed(AchievementStaticData challenge)
    {
        var currency = challenge.CurrencySkipType;
        var cost = challenge.CurrencySkipCost;
        using (PersistentDataManager.SaveTogether())
            if (PersistentDataManager.TryPurchase(currency, cost, "SkipChallenge", "SkipChallenge_Sink", -1))
                MissionChallengeManager.Self.ManuallyComplete(challenge.pk, $"{PersistentDataManager.GetCurrentMission()}");
            else
            {
                D_Panel_UpgradePopUp.CreateGoToStore(currency, cost);
                return;
            }

        MessageManagerScript.ChallengeSkipped(challenge.pk);
        ReportSkip(challenge, "Ok");
    }

    static void ReportSkip(AchievementStaticData challenge, string answer) => Rudid_Analytics_Adapter.TrackSkipChallenge(
        PersistentDataManager.GetCurrentMissionStaticData(), challenge, Q_StateManager.activeScreen?.Name ?? "", answer);
}
