/*
 * Carries one achievement row in plain fields. The constructor sets ModelType to the achievement
 * table's key, and except for HVAID the texts start empty, not null.
 */
namespace Kestrova;

public sealed class AchievementData : RudidGameData
{
    public string? HVAID;
    public string primary_event_condition = "", deactivate_context = "", activate_context = "", google_play_id = "",
        display_type = "", skip_cost = "", name_key = "", reward = "", type = "", targets = "", group = "", icon = "";
    public int display_order = 1;
    public List<string> event_conditions = [], comes_with = [];

    public AchievementData() => ModelType = RudidStaticDataMap.ACHIEVEMENTKEY;
}
