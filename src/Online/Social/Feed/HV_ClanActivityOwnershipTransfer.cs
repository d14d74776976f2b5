/*
 * Reads a change of owner and, unless the member list is newer than the news, sets both roles
 * without waiting for a new list.
 */
using Brevix;

namespace Kestrova;

public sealed class HV_ClanActivityOwnershipTransfer(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    public HV_User? oldOwner;

    /// <summary>The former owner had left the clan.</summary>
    public bool bIsForced;

    protected override void Read(JsonMap details)
    {
        user = Find(details.GetUserName("new_owner"));
        oldOwner = Find(details.GetUserName("cur_owner"));
        role = ClanRole.owner;
        bIsForced = bool.TryParse(details.GetText("forced"), out var isForced) && isForced;
        if (Clan.IsMemberListNewerThan(Activity.creationTimeStamp))
            return;

        Clan.activities.MarkMembersOutdated(Activity);
        var newRoleOfOldOwner = details.GetRole("new_role");
        // A missing or unreadable role reads as none, and the old owner's role in the clan is then
        // left alone.
        if (newRoleOfOldOwner != ClanRole.none)
            Clan.SetRole(oldOwner?.userName, newRoleOfOldOwner);

        Clan.SetRole(user?.userName, ClanRole.owner);
    }
}
