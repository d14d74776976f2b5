/*
 * Holds a story event's row; unlike the texts, unlocked_events is null until set.
 */
namespace Kestrova;

public sealed class StoryEventJsonData : RudidGameData
{
    public string npc_sprite_name = "", summary_key = "", briefing_key = "", owner = "", reward = "";
    public List<string>? unlocked_events;

    public StoryEventJsonData() => ModelType = RudidStaticDataMap.STORYEVENTKEY;
}
