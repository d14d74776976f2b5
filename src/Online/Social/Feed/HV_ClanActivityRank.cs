/*
 * Reads a promotion or demotion and passes the new role on to the clan, unless the member list is
 * newer than the news.
 */
using Brevix;

namespace Kestrova;

/// <summary>A member was promoted or demoted.</summary>
public sealed class HV_ClanActivityRank(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    public HV_User? changedByUser;
    public ClanRole prevRole;

    protected override void Read(JsonMap details)
    {
        // In these details cur_role is the role before the change, hence prevRole.
        prevRole = details.GetRole("cur_role");
        role = details.GetRole("new_role");
        changedByUser = Find(details.GetUserName("actor"));
        user = Find(details.GetUserName("target_member"));
        if (Clan.IsMemberListNewerThan(Activity.creationTimeStamp))
            return;

        Clan.activities.MarkMembersOutdated(Activity);
        if (role != ClanRole.none)
            Clan.SetRole(user?.userName, role);
    }
}
