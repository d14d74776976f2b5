namespace Kestrova;

/// A mission of the catalogue.
public class MissionStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public Mission missionPkAsEnum;
    public string HVAID = "", nameKey = "", summaryKey = "", winMessageKey = "";
    public GameMode missionMode;
    public missionType type;
    public eCampaignType eTierNumber;

    /// The mission's place in the campaign.
    public int missionPosition;

    public string sceneName = "", sceneArtName = "", lightmap = "";

    /// The key of the order in a sentence. It belongs to the scene: the mission of the day borrows another mission's.
    public string InfoKey => missionMode == GameMode.LEMode ? summaryKey : sceneName + "_Ingame_Info";

    /// Names the effect of the weather; null for clear skies.
    public string? environmentalEffect;

    public DisplayStatsType displayStatsType;

    /// What must be destroyed, for the camera's look at the last kill.
    public string targets = "";

    public string objectivePK = "", objectiveRewardPK = "";
    public AchievementStaticData? objective;

    /// The rewards for the first victory, and for each later one.
    public RewardStaticData? objectiveReward, AfterMissionCompletedReward;

    public List<string>? unlockedMissionsPk;
    public readonly List<MissionStaticData> unlockedMissions = [];

    /// More missions follow with a later version of the game.
    public bool IsComminSoon;

    public StoryEventStaticData? storyEvent, storyEventSuccess;

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (MissionData)data;
        (pk, missionPkAsEnum, HVAID) = (row.pk, RudidGameData.Named<Mission>(row.pk), row.HVAID);
        (nameKey, summaryKey, winMessageKey) = (row.name_key, row.summary_key, row.win_key);
        missionMode = Utility.ParseEnum(GameMode.StoryMode, row.GameMode);
        type = RudidGameData.Named<missionType>(row.type);
        eTierNumber = row.tier_no == "" ? eCampaignType.NONE : RudidGameData.Named<eCampaignType>(row.tier_no);
        missionPosition = row.position;
        (sceneName, sceneArtName, lightmap) = (row.scene_name, row.scene_art_name, row.lightmap);
        displayStatsType = Utility.ParseEnum(DisplayStatsType.None, row.statsDisplayType);
        (targets, objectivePK, objectiveRewardPK) = (row.targets, row.objective, row.objectiveRewardPK);
        unlockedMissionsPk = row.unlocked_Missions?.FindAll(text => !string.IsNullOrEmpty(text));
    }

    /// Called again when a mission takes over the keys of another.
    public virtual void ConnectToRelation()
    {
        objective = StaticDataFinder.GetAchievementFromPK(objectivePK);
        foreach (var key in unlockedMissionsPk ?? [])
            if (StaticDataFinder.GetMission(key) is { } unlocked)
                unlockedMissions.Add(unlocked);
            else if (key == "commingSoon")
                IsComminSoon = true;

        if (StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, objectiveRewardPK) is not RewardStaticData reward)
            return;
        objectiveReward = reward.ShallowCopy();
        AfterMissionCompletedReward = reward.CashShare(RepeatedShare);
    }

    /// How much of the cash a repeated victory pays.
    float RepeatedShare => missionMode switch
    {
        GameMode.StoryMode => HVGameVariable.Instance.StoryModeStandardRewardPercent,
        GameMode.ChallengMode => HVGameVariable.Instance.ChallengeModeStandardRewardPercent,
        _ => 0,
    };
}
