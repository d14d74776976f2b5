namespace Kestrova;

/// <summary>A mission of the catalogue.</summary>
public class MissionStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public Mission missionPkAsEnum;
    public string HVAID = "";
    public string nameKey = "";
    public string summaryKey = "";
    public string winMessageKey = "";
    public GameMode missionMode;
    public missionType type;
    public eCampaignType eTierNumber;

    /// <summary>The mission's place among those of its tier and game mode, from 1.</summary>
    public int missionPosition;

    /// <summary>The mission's own scene, such as Story_T1_M1.</summary>
    public string sceneName = "";

    /// <summary>The place at a time of day, such as Sadir_Dusk: the scenery of <see cref="sceneName"/>, and its photo on screens. Missions can share it.</summary>
    public string sceneArtName = "";

    /// <summary>The folder in Resources/SceneLightmaps whose file changes the sky, sun and colours of the place; None for no change. No texture, despite the name.</summary>
    public string lightmap = "";

    /// <summary>
    /// The text key of the mission's task, such as "Destroy the armed pickups." The key contains the scene's name: the mission of the day
    /// plays in another mission's scene, and shows that mission's task. Live events have a key of their own.
    /// </summary>
    public string InfoKey => missionMode == GameMode.LEMode ? summaryKey : sceneName + "_Ingame_Info";

    /// <summary>Names the effect of the weather; null for clear skies.</summary>
    public string? environmentalEffect;

    /// <summary>Countdown if a clock decides the mission, Stats if kills or points do. No screen reads this value: the HUD goes by the mission's rules.</summary>
    public DisplayStatsType displayStatsType;

    /// <summary>What the player must destroy. The camera shows the last of these targets when it falls.</summary>
    public string targets = "";

    public string objectivePK = "";
    public string objectiveRewardPK = "";
    public AchievementStaticData? objective;

    /// <summary>The reward for the first victory.</summary>
    public RewardStaticData? objectiveReward;

    /// <summary>The smaller reward for each later victory.</summary>
    public RewardStaticData? AfterMissionCompletedReward;

    /// <summary>The keys of <see cref="unlockedMissions"/>.</summary>
    public List<string>? unlockedMissionsPk;

    /// <summary>The missions that winning this one opens, not those that are open already.</summary>
    public readonly List<MissionStaticData> unlockedMissions = [];

    /// <summary>More missions follow with a later version of the game.</summary>
    public bool IsComminSoon;

    /// <summary>Nothing sets or reads this field.</summary>
    public StoryEventStaticData? storyEvent;

    /// <summary>Nothing sets or reads this field.</summary>
    public StoryEventStaticData? storyEventSuccess;

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (MissionData)data;
        pk = row.pk;
        missionPkAsEnum = RudidGameData.ParseEnum<Mission>(row.pk);
        HVAID = row.HVAID;
        nameKey = row.name_key;
        summaryKey = row.summary_key;
        winMessageKey = row.win_key;
        missionMode = Utility.ParseEnum(GameMode.StoryMode, row.GameMode);
        type = RudidGameData.ParseEnum<missionType>(row.type);
        eTierNumber = row.tier_no == "" ? eCampaignType.NONE : RudidGameData.ParseEnum<eCampaignType>(row.tier_no);
        missionPosition = row.position;
        sceneName = row.scene_name;
        sceneArtName = row.scene_art_name;
        lightmap = row.lightmap;
        displayStatsType = Utility.ParseEnum(DisplayStatsType.None, row.statsDisplayType);
        targets = row.targets;
        objectivePK = row.objective;
        objectiveRewardPK = row.objectiveRewardPK;
        unlockedMissionsPk = row.unlocked_Missions?.FindAll(text => !string.IsNullOrEmpty(text));
    }

    /// <summary>Finds the records that the mission names by their keys. Called again when a mission takes over the keys of another.</summary>
    public virtual void ConnectToRelation()
    {
        objective = StaticDataFinder.GetAchievementFromPK(objectivePK);
        unlockedMissions.Clear();
        foreach (var key in unlockedMissionsPk ?? [])
            if (StaticDataFinder.GetMission(key) is { } mission)
                unlockedMissions.Add(mission);
            else if (key == PersistentDataManager.CommingSoon)
                IsComminSoon = true;

        if (StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, objectiveRewardPK) is not RewardStaticData reward)
            return;

        objectiveReward = reward.ShallowCopy();
        AfterMissionCompletedReward = reward.CopyCashShare(RepeatedShare);
    }

    /// <summary>The part of the cash that a repeated victory pays: from 0 to 1, although the variables are called percentages.</summary>
    float RepeatedShare => missionMode switch
    {
        GameMode.StoryMode => HVGameVariable.Instance.StoryModeStandardRewardPercent,
        GameMode.ChallengMode => HVGameVariable.Instance.ChallengeModeStandardRewardPercent,
        _ => 0,
    };
}
