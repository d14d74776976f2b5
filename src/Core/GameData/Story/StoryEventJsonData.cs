namespace Kestrova;

public sealed class StoryEventJsonData : RudidGameData
{
    public string npc_sprite_name = "";
    public string summary_key = "";
    public string briefing_key = "";

    /// <summary>The key of the campaign that the event belongs to.</summary>
    public string owner = "";
    public string reward = "";
    public List<string>? unlocked_events;

    public StoryEventJsonData() => ModelType = RudidStaticDataMap.STORYEVENTKEY;
}
