using Brevix;

namespace Kestrova;

/// By himself, or because he had to.
public sealed class HV_ClanActivityLeft(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    /// None when he went by himself.
    public HV_User? kickedByUser;
    public string reason = "";

    /// How long he was a member, in seconds.
    public long clanDuration;

    protected override void Read(JsonMap said)
    {
        (role, reason, clanDuration, kickedByUser) =
            (said.Role("prev_role"), said.Said("reason"), said.Number("membership_duration"), Find(said.Name("initiator")));
        if (!Clan.KnewMembersAt(Activity.creationTimeStamp))
            Clan.RemoveMember(user?.userName);
    }
}
