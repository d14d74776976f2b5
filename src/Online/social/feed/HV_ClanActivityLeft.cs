using Brevix;

namespace Kestrova;

/// A member has left the clan, or was removed.
public sealed class HV_ClanActivityLeft(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    /// The member who removed them; null if they left by themselves.
    public HV_User? kickedByUser;
    public string reason = "";

    /// How long they were a member, in seconds.
    public long clanDuration;

    protected override void Read(JsonMap said)
    {
        (role, reason, clanDuration, kickedByUser) =
            (said.Role("prev_role"), said.Said("reason"), said.Number("membership_duration"), Find(said.Name("initiator")));
        if (!Clan.KnewMembersAt(Activity.creationTimeStamp))
            Clan.RemoveMember(user?.userName);
    }
}
