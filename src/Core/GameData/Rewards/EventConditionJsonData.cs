namespace Kestrova;

public sealed class EventConditionJsonData : RudidGameData
{
    public string name = "";
    public string time_threshold = "0";
    public string stat_key = "";

    /// <summary>The one operator that compares the statistic with the target, such as ">=".</summary>
    public string operators = "";

    public string time_threshold_operator = "";

    /// <summary>Whether <see cref="time_threshold"/> runs from the start of the goal. If not, it limits the span of the statistic's latest changes.</summary>
    public bool is_time_countdown;

    public int target;

    public EventConditionJsonData() => ModelType = RudidStaticDataMap.EVENTCONDITIONKEY;
}
