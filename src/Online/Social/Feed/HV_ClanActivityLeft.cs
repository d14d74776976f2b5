using Brevix;

namespace Kestrova;

/// <summary>A member has left the clan, or was removed.</summary>
public sealed class HV_ClanActivityLeft(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    /// <summary>The member who removed them; null if they left by themselves.</summary>
    public HV_User? kickedByUser;
    public string reason = "";

    /// <summary>How long they were a member, in seconds.</summary>
    public long clanDuration;

    protected override void Read(JsonMap details)
    {
        role = details.GetRole("prev_role");
        reason = details.GetText("reason");
        clanDuration = details.GetNumber("membership_duration");
        kickedByUser = Find(details.GetUserName("initiator"));
        if (!Clan.IsMemberListNewerThan(Activity.creationTimeStamp))
            Clan.RemoveMember(user?.userName);
    }
}
