/*
 * Reads a campaign from a generic document, then links it to its events in a second step.
 * CreateData keeps only the keys of the first and last event; ConnectToRelation looks them up, so
 * it must run after CreateData and once the story events are loaded.
 */
namespace Kestrova;

/// A chain of story events on one map.
public sealed class StoryCampaignStaticData : StaticRecord, IRelationConnected
{
    public string nameKey = "", subNameKey = "", mapSpriteName = "", startEventPk = "", endEventPk = "", zoneKey1 = "",
        zoneKey2 = "";
    public StoryEventStaticData? startingStoryEvent, endingStoryEvent;
    public readonly List<StoryEventStaticData> storyEvents = [];

    protected override string ClientIdPrefix => "story_campaign_";

    public override void CreateData(GenericDTO data)
    {
        pk = data["pk"].AsString ?? "";
        (nameKey, subNameKey, mapSpriteName) = (Field("name_key"), Field("sub_name_key"), Field("map_sprite_name"));
        (startEventPk, endEventPk) = (Field("story_event_start"), Field("story_event_end"));
        (zoneKey1, zoneKey2) = (Field("zone_key1"), Field("zone_key2"));

        // A missing text becomes empty, so the fields stay non-null.
        string Field(string name) => data["fields"][name].AsString ?? "";
    }

    public void ConnectToRelation() => (startingStoryEvent, endingStoryEvent) =
        (StaticDataFinder.GetStoryEvent(startEventPk), StaticDataFinder.GetStoryEvent(endEventPk));
}
