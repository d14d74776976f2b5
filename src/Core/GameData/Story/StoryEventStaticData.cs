namespace Kestrova;

/// <summary>A step of a story. The catalogue has no table of story events yet, so looking one up returns null.</summary>
public sealed class StoryEventStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public enum EStoryType { None, Main, JobBoard, Count }

    /// <summary>The key of its campaign.</summary>
    public string owner = "";
    public StoryCampaignStaticData? storyCampaign;
    public string summaryKey = "";
    public string briefingKey = "";
    public string npcSpriteName = "";
    public string typeName = "";
    public string rewardPk = "";
    public EStoryType type;
    public MissionStaticData? mission;
    public RewardStaticData reward = new();
    public List<string>? UnlockedEventPks;
    public readonly List<StoryEventStaticData> unlockedEvents = [];

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (StoryEventJsonData)data;
        pk = row.pk;
        owner = row.owner;
        rewardPk = row.reward;
        summaryKey = row.summary_key;
        briefingKey = row.briefing_key;
        npcSpriteName = row.npc_sprite_name;
        UnlockedEventPks = row.unlocked_events?.FindAll(text => !string.IsNullOrEmpty(text));
    }

    public void ConnectToRelation()
    {
        storyCampaign = StaticDataManager.GetItem(RudidStaticDataMap.STORYCAMPAIGNKEY, owner) as StoryCampaignStaticData;
        storyCampaign?.storyEvents.Add(this);
        unlockedEvents.AddRange((UnlockedEventPks ?? []).Select(StaticDataFinder.GetStoryEvent).OfType<StoryEventStaticData>());
        reward = StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, rewardPk) as RewardStaticData
            ?? new() { price = new() };
    }
}
