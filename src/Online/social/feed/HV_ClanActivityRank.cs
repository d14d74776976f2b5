/*
 * Reads a change of rank, and passes it on to the clan's record only if that is older.
 */
using Brevix;

namespace Kestrova;

/// A member was promoted or demoted.
public sealed class HV_ClanActivityRank(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    public HV_User? changedByUser;
    /// <summary>
    /// Comes from cur_role, the role before the change.
    /// </summary>
    public ClanRole prevRole;

    protected override void Read(JsonMap said)
    {
        (prevRole, role, changedByUser, user) = (said.Role("cur_role"), said.Role("new_role"), Find(said.Name("actor")), Find(said.Name("target_member")));
        if (Clan.KnewMembersAt(Activity.creationTimeStamp))
            return;
        Clan.activities.MarkLatest(Activity);
        // A missing or unreadable role becomes none, which mustn't replace a known one.
        if (role != ClanRole.none)
            Clan.SetRole(user?.userName, role);
    }
}
