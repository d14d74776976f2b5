/*
 * Reads a joiner's role, invitation and accepter, but leaves the clan's member list as it is.
 */
using Brevix;

namespace Kestrova;

public sealed class HV_ClanActivityJoined(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    /// Null when nobody had to accept the player.
    public HV_User? acceptedByUser;
    public string inviteId = "";

    protected override void Read(JsonMap said)
    {
        (role, inviteId, acceptedByUser) = (said.Role("role"), said.Said("invite_id"), Find(said.Name("initiator")));
        // A joiner already in the member list isn't marked as news.
        if (Clan.GetMember(user?.userName) is null)
            Clan.activities.MarkLatest(Activity);
    }
}
