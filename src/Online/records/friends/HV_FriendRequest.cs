using Brevix;

namespace Kestrova;

/// Somebody wants to be the player's friend.
public sealed class HV_FriendRequest : HV_DatedRequest
{
    public void CopyFrom(BXFriendRequest from)
    {
        id = from.req_id ?? "";
        CopySender(from.sender!);
        SetExpiry(from.expiry);
    }

    /// For the answer. None when it isn't known who asks.
    public BXFriendRequest? ToBackend() => id == "" || userName == "" ? null : new(id, new("username", userName), null);
}
