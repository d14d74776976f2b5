/*
 * Holds one event condition's row under its table's key; time_threshold is kept as text and starts
 * as "0".
 */
namespace Kestrova;

public sealed class EventConditionJsonData : RudidGameData
{
    public string name = "", time_threshold = "0", stat_key = "", operators = "", time_threshold_operator = "";
    public bool is_time_countdown;
    public int target;

    public EventConditionJsonData() => ModelType = RudidStaticDataMap.EVENTCONDITIONKEY;
}
