using Brevix;

namespace Kestrova;

/// That wait for the player, or that he has answered.
public sealed class HV_FriendRequests : HV_Requests<HV_FriendRequest>
{
    public int AddFriendRequest(BXFriendRequest from) => Add(from.req_id, from.sender, () => new(), request => request.CopyFrom(from));
}
