/*
 * Reads a change of clan owner and, unless the clan's member list already covers that time, gives
 * both people their new roles.
 */
using Brevix;

namespace Kestrova;

public sealed class HV_ClanActivityOwnershipTransfer(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    public HV_User? oldOwner;

    /// The former owner had left the clan.
    public bool bIsForced;

    protected override void Read(JsonMap said)
    {
        (user, oldOwner, role) = (Find(said.Name("new_owner")), Find(said.Name("cur_owner")), ClanRole.owner);
        // Missing or unreadable counts as false.
        bIsForced = bool.TryParse(said.Said("forced"), out var isForced) && isForced;
        if (Clan.KnewMembersAt(Activity.creationTimeStamp))
            return;
        Clan.activities.MarkLatest(Activity);
        // Without a readable new_role, the former owner's role stays as it was.
        if (said.Role("new_role") is not ClanRole.none and var newRole)
            Clan.SetRole(oldOwner?.userName, newRole);
        Clan.SetRole(user?.userName, ClanRole.owner);
    }
}
