namespace Kestrova;

/// <summary>A page of the mission screen: one tier of the campaign, with its missions of the front line and those of the story.</summary>
public sealed partial class MissionCampaign : Component
{
    public eCampaignType tier;

    /// <summary>This page's index among the pages of the screen.</summary>
    public int CampaignIndex;

    public List<MissionStaticData> StoryModeMissions = [];
    public List<MissionStaticData> ChallengeModeMissions = [];

    /// <summary>None until the player looks at the page.</summary>
    GameMode shownMode = GameMode.None;

    /// <summary>True also when a mission of the tier is won: players can fly there from home before the map leads on.</summary>
    public static bool IsUnlocked(eCampaignType tier) => PersistentDataManager.allowLockedMissionSelect
        || PersistentDataManager.playerData!.GetModeSpecificData(GameMode.ChallengMode).MaxTier >= tier
        || StaticDataFinder.GetAllMissions().Exists(mission => mission.eTierNumber == tier && mission.IsWon());

    /// <summary>The story is locked until the lesson on upgrades is done, all lessons are skipped, or its first mission is unlocked.</summary>
    public static bool IsStoryLocked => !PersistentDataManager.allowLockedMissionSelect && !PersistentDataManager.AreLessonsSkipped
        && !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_WeaponUpgrade)
        && !PersistentDataManager.CheckMissionEventUnlocked(nameof(Mission.Story_T1_M1));

    List<MissionStaticData> MissionsOf(GameMode mode) => mode == GameMode.StoryMode ? StoryModeMissions : ChallengeModeMissions;

    void OnInitalize(eCampaignType _tier, int index)
    {
        tier = _tier;
        CampaignIndex = index;
        StoryModeMissions = CampaignProgress.GetSeries(tier, GameMode.StoryMode);
        ChallengeModeMissions = CampaignProgress.GetSeries(tier, GameMode.ChallengMode);
    }

    /// <summary>Shows the missions of the current mode; those of the front line while the story isn't open. Called when the page comes to the middle.</summary>
    public void ShowDefaultData(bool isCheckTierLock)
    {
        if (isCheckTierLock)
            MessageManagerScript.OnTierLockEvent(!IsUnlocked(tier));

        if (PersistentDataManager.gameMode == GameMode.ChallengMode || IsStoryLocked)
            OnClickChallengeMode();
        else if (PersistentDataManager.playerData!.FtueSaveState != eFTUE_SAVE_STATE.First_Living_Hell || FtueManager.IsFirstStoryMissionOffered)
            OnClickStoryMode();
        else
        {
            shownMode = GameMode.None;   // the page may show these missions already, while the game is in the story's mode
            OnClickChallengeMode();
        }
    }

    public void OnClickStoryMode()
    {
        if (!IsStoryLocked)
            Open(GameMode.StoryMode, "Living_Hell");
    }

    public void OnClickChallengeMode() => Open(GameMode.ChallengMode, "Imminent_Threat");

    /// <summary>Shows the missions of a mode. If the player has yet to see a new one, leads there first.</summary>
    void Open(GameMode mode, string analyticsName)
    {
        if (shownMode != mode || CanvasMissionScreen.Instance?.GetScelectCampaign != CampaignIndex)
        {
            var waiting = PersistentDataManager.playerData!.MissionNavigationList?
                .Find(entry => entry.GMode == mode && entry.IsNavigate);
            if (waiting != null)
                CanvasMissionScreen.Instance?.NewMissionNavigate(waiting);
            else
                Show(mode);
        }

        Rudid4HVA.NoOfMissionAvailable = MissionsOf(mode).Count;
        Rudid4HVA.NoOfMissionComplete = progressBar.GetCompleteMissionCount;
        Rudid4HVA.MissionSelectStartEnd(analyticsName, HVAMissionSelect.SELECT);
    }

    void Show(GameMode mode)
    {
        var missions = MissionsOf(mode);
        shownMode = mode;
        PersistentDataManager.gameMode = mode;
        PersistentDataManager.SetCurrentMission(PersistentDataManager.GetModeData!.CurrentSelectedMissionID);
        ShowMissions(mode);
        MessageManagerScript.OnInatializeMissionPanelEvent(missions, GetMissionIndex(missions), CampaignIndex);
    }

    /// <summary>The current mission, else the last one that is open.</summary>
    static int GetMissionIndex(List<MissionStaticData> missions)
    {
        var current = PersistentDataManager.GetCurrentMission();
        var index = missions.FindIndex(mission => mission.missionPkAsEnum == current);
        return index >= 0 ? index
            : Math.Max(0, missions.FindLastIndex(mission => PersistentDataManager.CheckMissionUnlocked(mission)));
    }
}
