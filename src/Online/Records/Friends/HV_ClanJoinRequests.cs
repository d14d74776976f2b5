using Brevix;

namespace Kestrova;

/// <summary>The requests to join the player's clan.</summary>
public sealed class HV_ClanJoinRequests : HV_Requests<HV_ClanJoinRequest>
{
    /// <summary>True while the requests are being fetched.</summary>
    public bool bIsBusy;

    /// <summary>Adds or updates a request, and returns its index in the list; -1 if the request has no id or no sender.</summary>
    public int AddRequest(BXClanMembershipRequest from, out bool isNew)
    {
        var countBefore = requestList.Count;
        var index = Add(from.request_id == default ? "" : from.IdToString, from.user, () => new(), request => request.CopyFrom(from));
        isNew = requestList.Count > countBefore;
        return index;
    }
}
