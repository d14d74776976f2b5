namespace Kestrova;

public sealed class EventConditionJsonData : RudidGameData
{
    public string name = "";
    public string time_threshold = "0";
    public string stat_key = "";

    /// <summary>The one operator that compares the statistic with the target, such as ">=".</summary>
    public string operators = "";

    public string time_threshold_operator = "";

    /// <summary>With a <see cref="time_threshold"/> of 10, true asks for the target in the first 10 seconds of the goal, false in any 10 seconds.</summary>
    public bool is_time_countdown;

    public int target;

    public EventConditionJsonData() => ModelType = RudidStaticDataMap.EVENTCONDITIONKEY;
}
