using Brevix;

namespace Kestrova;

/// <summary>The requests to become friends, both waiting and answered ones.</summary>
public sealed class HV_FriendRequests : HV_Requests<HV_FriendRequest>
{
    /// <summary>Adds or updates a request, and returns its index in the list; -1 if the request has no id or no sender.</summary>
    public int AddFriendRequest(BXFriendRequest from) => Add(from.req_id, from.sender, () => new(), request => request.CopyFrom(from));
}
