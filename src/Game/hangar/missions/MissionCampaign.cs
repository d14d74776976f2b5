namespace Kestrova;

/// A page of the mission screen: one tier of the campaign, with its missions of the front line and those of the story.
public sealed partial class MissionCampaign : Component
{
    public eCampaignType tier;

    /// Its place among the pages.
    public int CampaignIndex;

    public List<MissionStaticData> StoryModeMissions = [], ChallengeModeMissions = [];

    /// None until the player looks at the page.
    GameMode shown = GameMode.None;

    public static bool IsUnlocked(eCampaignType tier) => PersistentDataManager.allowLockedMissionSelect
        || PersistentDataManager.playerData!.GetModeSpecificData(GameMode.ChallengMode).MaxTier >= tier;

    /// The story waits for its first mission.
    public static bool IsStoryLocked => !PersistentDataManager.allowLockedMissionSelect && !HVGameVariable.Instance.IsFTUESKIP
        && !PersistentDataManager.IsFTUETutorialStateFinished((int)eFTUE_SAVE_STATE.First_WeaponUpgrade)
        && !PersistentDataManager.CheckMissionEventUnlocked(nameof(Mission.Story_T1_M1));

    static List<MissionStaticData> InOrder(List<MissionStaticData> missions, GameMode mode) =>
        [.. missions.Where(mission => mission.missionMode == mode).OrderBy(mission => mission.missionPosition)];

    public void OnInitalize(List<MissionStaticData> missions, eCampaignType _tier, int index)
    {
        (tier, CampaignIndex) = (_tier, index);
        StoryModeMissions = InOrder(missions, GameMode.StoryMode);
        ChallengeModeMissions = InOrder(missions, GameMode.ChallengMode);
    }

    /// When the page comes to the middle.
    public void ShowDefaultData(bool isCheckTierLock)
    {
        if (isCheckTierLock)
            MessageManagerScript.OnTierLockEvent(!IsUnlocked(tier));
        if (PersistentDataManager.gameMode == GameMode.ChallengMode)
            OnClickChallengeMode();
        else if (PersistentDataManager.playerData!.FtueSaveState != eFTUE_SAVE_STATE.First_Living_Hell)
            OnClickStoryMode();
        else
        {
            shown = GameMode.None;
            OnClickChallengeMode();
        }
    }

    public void OnClickStoryMode()
    {
        if (!IsStoryLocked)
            Open(GameMode.StoryMode, StoryModeMissions, "Living_Hell");
    }

    public void OnClickChallengeMode() => Open(GameMode.ChallengMode, ChallengeModeMissions, "Imminent_Threat");

    /// A mission of that mode that the player has yet to be led to comes first.
    void Open(GameMode mode, List<MissionStaticData> missions, string report)
    {
        if (shown != mode || CanvasMissionScreen.Instance?.GetScelectCampaign != CampaignIndex)
        {
            var waiting = PersistentDataManager.playerData!.MissionNavigationList?
                .Find(entry => entry.GMode == mode && entry.IsNavigate);
            if (waiting != null)
                CanvasMissionScreen.Instance?.NewMissionNavigate(waiting);
            else
                Show(mode, missions);
        }
        Rudid4HVA.MissionSelectStartEnd(report, HVAMissionSelect.SELECT);
    }

    void Show(GameMode mode, List<MissionStaticData> missions)
    {
        PersistentDataManager.gameMode = shown = mode;
        PersistentDataManager.SetCurrentMission(PersistentDataManager.GetModeData!.CurrentSelectedMissionID);
        ShowMissions(missions);
        MessageManagerScript.OnInatializeMissionPanelEvent(missions, GetMissionIndex(missions), CampaignIndex);
    }

    /// The current mission, else the last one that is open.
    static int GetMissionIndex(List<MissionStaticData> missions)
    {
        var current = PersistentDataManager.GetCurrentMission();
        var index = missions.FindIndex(mission => mission.missionPkAsEnum == current);
        return index >= 0 ? index : Math.Max(0, missions.FindLastIndex(mission => PersistentDataManager.CheckMissionUnlocked(mission)));
    }
}
