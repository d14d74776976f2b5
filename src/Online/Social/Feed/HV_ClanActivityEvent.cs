using Brevix;

namespace Kestrova;

/// <summary>The beginning or the end of an event that the clan takes part in.</summary>
public sealed class HV_ClanActivityEvent(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    public string event_id = "";
    public string event_type = "";

    protected override void Read(JsonMap details)
    {
        event_id = details.GetText("event_id");
        event_type = details.GetText("event_type");
        Clan.activities.MarkMembersOutdated(Activity);
    }
}
