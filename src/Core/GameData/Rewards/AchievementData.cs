namespace Kestrova;

public sealed class AchievementData : RudidGameData
{
    public string? HVAID;

    /// <summary>The key of the condition whose progress is shown: one of <see cref="event_conditions"/>.</summary>
    public string primary_event_condition = "";

    /// <summary>When progress stops counting: the name of an <see cref="ActivationContext"/>.</summary>
    public string deactivate_context = "";

    /// <summary>When progress begins to count: the name of an <see cref="ActivationContext"/>.</summary>
    public string activate_context = "";

    public string google_play_id = "";
    public string display_type = "";
    public string skip_cost = "";
    public string name_key = "";
    public string reward = "";
    public string type = "";

    /// <summary>The kind of unit that the player must shoot: the name of a <see cref="UnitType"/>.</summary>
    public string targets = "";

    public string group = "";
    public string icon = "";
    public int display_order = 1;
    public List<string> event_conditions = [];

    /// <summary>The missions that first offer what the achievement asks for.</summary>
    public List<string> comes_with = [];

    public AchievementData() => ModelType = RudidStaticDataMap.ACHIEVEMENTKEY;
}
