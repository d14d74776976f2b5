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
        if (Clan.KnewMembersAt(Activity.creationTimeStamp))
            return;

        Clan.activities.MarkLatest(Activity);
        if (details.GetRole("new_role") is not ClanRole.none and var newRole)
            Clan.SetRole(oldOwner?.userName, newRole);

        Clan.SetRole(user?.userName, ClanRole.owner);
    }
}
