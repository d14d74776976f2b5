/*
 * Reads a joining player's role, invite and accepter; the activity must set user beforehand,
 * because Read looks that player up among the members.
 */
using Brevix;

namespace Kestrova;

public sealed class HV_ClanActivityJoined(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    /// <summary>Null when nobody had to accept the player.</summary>
    public HV_User? acceptedByUser;
    public string inviteId = "";

    protected override void Read(JsonMap details)
    {
        role = details.GetRole("role");
        inviteId = details.GetText("invite_id");
        acceptedByUser = Find(details.GetUserName("initiator"));
        // A player whom the list already has needs no new list.
        if (Clan.GetMember(user?.userName) is null)
            Clan.activities.MarkMembersOutdated(Activity);
    }
}
