namespace Kestrova;

/// An achievement, a challenge or the objective of a mission.
public class AchievementStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string HVAID = "";
    public AchievementType type;

    /// The localisation key of its title.
    public string name = "";

    /// The keys of the conditions, and the one whose progress is shown.
    public List<string> eventConditionPKs = [];
    public string primaryEventConditionName = "";
    public readonly List<EventConditionStaticData> eventConditionStaticDataList = [];
    public EventConditionStaticData? primaryEventCondition;

    public string achievementRewardsPk = "";
    public RewardStaticData achievmentRewards = new();

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (AchievementData)data;
        (pk, type, name) = (row.pk, RudidGameData.Named<AchievementType>(row.type), row.name_key);
        HVAID = row.HVAID ?? "";
        (eventConditionPKs, primaryEventConditionName) = (row.event_conditions, row.primary_event_condition);
        achievementRewardsPk = row.reward;
    }

    public void ConnectToRelation()
    {
        eventConditionStaticDataList.AddRange(eventConditionPKs.Select(Condition).OfType<EventConditionStaticData>());
        primaryEventCondition = Condition(primaryEventConditionName) ?? eventConditionStaticDataList.FirstOrDefault();
        if (StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, achievementRewardsPk) is RewardStaticData reward)
            achievmentRewards = reward.ShallowCopy();
    }

    static EventConditionStaticData? Condition(string key) =>
        StaticDataManager.GetItem(RudidStaticDataMap.EVENTCONDITIONKEY, key) as EventConditionStaticData;
}
