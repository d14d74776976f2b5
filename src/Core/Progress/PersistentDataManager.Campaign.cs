namespace Kestrova;

/// <summary>The tiers of the campaign.</summary>
public static partial class PersistentDataManager
{
    /// <summary>The mode of the unfinished mission that <see cref="ISCampaignComplete"/> found last; None when all were won.</summary>
    public static ref GameMode CampaignMissionMode => ref state.Value.CampaignMode;

    /// <summary>How many missions each tier has, by campaign. The tiers are in order.</summary>
    public static Dictionary<GameMode, List<structTierWiseMissionCount>> m_MissionCountData
    {
        get
        {
            var tiers = StaticDataFinder.GetAllMissions()
                .Where(mission => mission.eTierNumber != eCampaignType.NONE)
                .GroupBy(mission => mission.eTierNumber).OrderBy(tier => tier.Key).ToArray();
            return new[] { GameMode.ChallengMode, GameMode.StoryMode }.ToDictionary(mode => mode, mode => tiers
                .Select(tier => new structTierWiseMissionCount(tier.Key, tier.Count(mission => mission.missionMode == mode)))
                .ToList());
        }
    }

    /// <summary>0 for modes without tiers.</summary>
    public static int GetMissionCount(GameMode _mode, eCampaignType _tierNo) => m_MissionCountData.GetValueOrDefault(_mode)
        ?.Find(tier => tier.m_TierNumber == _tierNo).m_missionCount ?? 0;

    /// <summary>Empty for numbers without a tier.</summary>
    public static string GetTierName(int targetTierNumber)
    {
        var nameKey = $"Label_MapName{targetTierNumber}";
        return targetTierNumber switch
        {
            >= 1 and <= 4 => JoinNames(nameKey + "b"),
            >= 5 and <= 7 => JoinNames(nameKey + "Desc"),
            8 => JoinNames("Label_MAPZONE8"),
            _ => "",
        };

        string JoinNames(string second) =>
            $"{LocalizationPlatform.GetTranslatedText(nameKey)} {LocalizationPlatform.GetTranslatedText(second)}";
    }

    /// <summary>Raises the player's highest tier to the tier in view. On the second tier, also begins its lesson.</summary>
    public static void SetMaxMissionCompletedData()
    {
        var mode = LoadedPlayerData.GetModeSpecificData(gameMode);
        var tier = mode.CurrentTier == eCampaignType.NONE ? eCampaignType.Tier_1 : mode.CurrentTier;
        if (mode.MaxTier < tier)
        {
            mode.MaxTier = tier;
            KeepSelectedMission();
            ToChnageMaxTier();   // gives the other campaign the same tier
            SavePlayerData();
            ScheduleMissionReminder(tier);
        }

        if (tier == eCampaignType.Tier_2 && !IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.Tier_Unlock))
        {
            LoadedPlayerData.FtueSaveState = eFTUE_SAVE_STATE.Tier_Unlock;
            FtueManager.self?.OnInitializedState();
            MessageManagerScript.TutorialProgressionEvent();
        }
    }

    /// <summary>Schedules a reminder of the last mission won before this tier. The selected mission may already belong to the new tier.</summary>
    static void ScheduleMissionReminder(eCampaignType tier)
    {
        var won = StaticDataFinder.GetAllMissions().FindLast(mission =>
            mission.eTierNumber != eCampaignType.NONE && mission.eTierNumber < tier && CheckMissionComplted(mission));
        if (won != null)
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.COMPLETED_MISSION_PN, won.nameKey, clearAll: true);
    }

    static void KeepSelectedMission()
    {
        if (LoadedPlayerData.selectedMission?.pk is not { } mission || GetRecentlyCompletedObjectivesForAMission(mission) is not { Count: > 0 })
            return;

        if (mission is not (Tutorial or "TutorialAdvanced") || string.IsNullOrEmpty(LoadedPlayerData.maxMissionCompletedPK))
            LoadedPlayerData.maxMissionCompletedPK = mission;
    }

    /// <summary>Gives the story and the challenges the same highest tier: the higher one of both.</summary>
    public static void ToChnageMaxTier()
    {
        var challenges = LoadedPlayerData.GetModeSpecificData(GameMode.ChallengMode);
        var story = LoadedPlayerData.GetModeSpecificData(GameMode.StoryMode);
        var highest = (eCampaignType)Math.Max((int)challenges.MaxTier, (int)story.MaxTier);
        challenges.MaxTier = highest;
        story.MaxTier = highest;
    }

    /// <summary>Whether all missions are won; those that the save doesn't know don't count. Also sets <see cref="CampaignMissionMode"/>.</summary>
    public static bool ISCampaignComplete(List<MissionStaticData> missionData)
    {
        var open = missionData.Find(mission => FindPlayerMission(mission.pk)?.ISComplete == false);
        CampaignMissionMode = open?.missionMode ?? GameMode.None;
        return open is null;
    }
}
