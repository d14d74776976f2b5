using Brevix;

namespace Kestrova;

/// Of those who want to join.
public sealed class HV_ClanJoinRequests : HV_Requests<HV_ClanJoinRequest>
{
    /// The backend has been asked for them.
    public bool bIsBusy;

    public int AddRequest(BXClanMembershipRequest from, out bool isNew)
    {
        var before = requestList.Count;
        var place = Add(from.request_id == default ? "" : from.IdToString, from.user, () => new(), request => request.CopyFrom(from));
        isNew = requestList.Count > before;
        return place;
    }
}
