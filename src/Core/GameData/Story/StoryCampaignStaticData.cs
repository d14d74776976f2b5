namespace Kestrova;

/// <summary>A chain of story events on one map.</summary>
public sealed class StoryCampaignStaticData : StaticRecord, IRelationConnected
{
    public string nameKey = "";
    public string subNameKey = "";
    public string mapSpriteName = "";
    public string startEventPk = "";
    public string endEventPk = "";

    /// <summary>Read from the catalogue, but nothing in the game uses it.</summary>
    public string zoneKey1 = "";

    /// <summary>Read from the catalogue, but nothing in the game uses it.</summary>
    public string zoneKey2 = "";

    public StoryEventStaticData? startingStoryEvent;
    public StoryEventStaticData? endingStoryEvent;
    public readonly List<StoryEventStaticData> storyEvents = [];

    protected override string RecordIdPrefix => "story_campaign_";

    public override void CreateData(GenericDTO data)
    {
        pk = data["pk"].AsString ?? "";
        nameKey = Field("name_key");
        subNameKey = Field("sub_name_key");
        mapSpriteName = Field("map_sprite_name");
        startEventPk = Field("story_event_start");
        endEventPk = Field("story_event_end");
        zoneKey1 = Field("zone_key1");
        zoneKey2 = Field("zone_key2");

        string Field(string name) => data["fields"][name].AsString ?? "";
    }

    public void ConnectToRelation()
    {
        startingStoryEvent = StaticDataFinder.GetStoryEvent(startEventPk);
        endingStoryEvent = StaticDataFinder.GetStoryEvent(endEventPk);
    }
}
